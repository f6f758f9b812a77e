import { ScrollView } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { rememberHome } from '#/core/account/session';
import { checkTrueOrFalse } from '#/core/format/check';
import { adminOnly } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { OftenUnit } from '#/screen/Home/shared/OftenUnit';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { useSight } from '#/screen/Home/shared/useSight';
import { useTheme } from '#/theme/theme';
import { useIsWide, useScreenScale } from '#/theme/useScreenScale';
import { addDefaultFavourites } from './addFavourites';
import { useDefaultFavourites } from './useDefaultFavourites';

/** The favourites that a home suggests. Administrators compose them, and every member can take them for their own Home tab. */
export default function HomePageDeviceConfigScreen({ params }: { params: ParamsOf<'HomePageDeviceConfigScreen'> }) {
  // A link brings it as a text.
  const isAdmin = checkTrueOrFalse(params.isAdmin);
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useScreenScale();
  const columns = useIsWide() ? 4 : 2;
  const { sight, onScroll } = useSight(0);
  const oneAtATime = useOneAtATime();
  const { units, waiting, refresh } = useDefaultFavourites();

  async function apply() {
    // A link can change the home behind the question.
    const isSameHome = rememberHome();
    if (!(await confirm({ title: t('hint'), content: t('confirm_apply_overwrite_local_configuration') })) || !isSameHome()) return;
    oneAtATime(() =>
      ServiceApi.applyHomeFavConfig().then(
        () => toast(t('operation_success'), 'center'),
        // The request shows its own failure.
        () => {},
      ),
    );
  }

  const add = { text: t('add'), press: adminOnly(() => addDefaultFavourites(units, refresh)) };
  const edit = { text: t('edit'), onPress: () => goTo('HomePageDeviceConfigEditScreen') };

  return (
    <BasePage headerTitle={t('home_default_config')} headerRight={isAdmin ? [edit] : []}>
      {waiting ?? (
        <>
          {units.length === 0 ? (
            <CommonEmptyView type="device" title={t('no_data')} onPicture={isAdmin ? add.press : undefined} />
          ) : (
            <ScrollView
              showsVerticalScrollIndicator={false}
              scrollEventThrottle={50}
              contentContainerStyle={{ paddingTop: size(20) }}
              onScroll={onScroll}
            >
              <OftenUnitLayout
                dataSource={units}
                columns={columns}
                sight={sight}
                renderItem={(item) => <OftenUnit item={item} disabledOperation />}
              />
            </ScrollView>
          )}
          {/* Applying an empty set would only remove the member's own favourites. */}
          {units.length > 0 ? (
            <PopupFooter
              isSameStyle
              type={isAdmin ? 'double' : 'single'}
              cancelText={add.text}
              cancelPress={add.press}
              okText={t('apply')}
              okPress={() => void apply()}
              style={{ marginBottom: bottom }}
            />
          ) : isAdmin ? (
            <PopupFooter okText={add.text} okPress={add.press} style={{ marginBottom: bottom }} />
          ) : null}
        </>
      )}
    </BasePage>
  );
}
