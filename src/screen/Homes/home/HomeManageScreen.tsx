import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DeleteRow } from '#/common/button/DeleteRow';
import { SettingCard } from '#/common/list/SettingList';
import { LoadFailed } from '#/common/page/LoadFailed';
import { PageBody } from '#/common/page/PageBody';
import { useHomeId } from '#/core/account/session';
import { adminOnly } from '#/core/home/rights';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { makeStyles } from '#/theme/theme';
import { askName } from '../names';
import { useManagedHomeId } from '../requests';
import { HomeBanner } from './HomeBanner';
import { MembersCard } from './MembersCard';
import { useCityPicker } from './useCityPicker';
import { useHomeManage } from './useHomeManage';

export default function HomeManageScreen({ params }: { params: ParamsOf<'HomeManageScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const homeId = useManagedHomeId(params);
  const currentId = useHomeId();
  const home = useHomeManage(homeId);
  const pickDistrict = useCityPicker(t('provincial_and_urban'));
  useHeader({ onRight: () => goTo('HomeListScreen') });

  const { data, loading } = home.form;
  if (!data && !loading) return <LoadFailed retry={home.reload} />;
  const form = data ?? {};
  const members = form.members ?? [];
  const asManager = (edit: () => unknown) =>
    adminOnly(
      () => home.manages && edit(),
      () => home.manages,
    );
  return (
    <PageBody>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom }]}>
        <HomeBanner form={form} />
        {/* A guest isn't told who lives here. */}
        {data?.members?.length === 0 ? null : (
          <MembersCard homeId={homeId} members={members} canManage={home.canManageMember} mayInvite={home.mayInvite} />
        )}
        <SettingCard
          rows={[
            { title: t('family_name'), value: form.homeName, onPress: asManager(() => askName('home', form.homeName, home.rename)) },
            {
              title: t('family_location'),
              value: form.cityName || t('combined_please_select_home_location'),
              onPress: asManager(() => pickDistrict(form, home.locate)),
            },
            form.canEditRoom && { title: t('rooms_and_devices'), onPress: () => goTo('FloorManagementScreen', { homeId }) },
            form.showForbidDebug && { title: t('disable_debugging'), toggle: { value: !!form.forbidDebug, onChange: home.lockDebugging } },
            !!currentId &&
              homeId === currentId && {
                title: t('home_share_config'),
                onPress: () => goTo('HomeShareConfigScreen', { isAdmin: !!form.admin }),
              },
            members.length > 1 &&
              form.admin && {
                title: t('change_admin'),
                onPress: () => goTo('HomeMemberManageScreen', { homeId, type: 'changeAdmin' }),
              },
          ]}
        />
        <View style={styles.foot}>
          {form.canDel ? <DeleteRow label={t(form.admin ? 'delete_home' : 'exit_home')} onPress={home.deleteOrLeave} /> : null}
        </View>
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((_, size) => ({
  page: { width: '100%', maxWidth: size(750), alignSelf: 'center' },
  foot: { marginTop: size(50), marginBottom: size(40) },
}));
