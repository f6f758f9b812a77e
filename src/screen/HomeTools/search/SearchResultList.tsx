import { ScrollView, Text } from 'react-native';
import { useText } from '#/locales/text';
import { OftenUnit } from '#/screen/Home/shared/OftenUnit';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { useSight } from '#/screen/Home/shared/useSight';
import type { MainPageUnit } from '#/service/main';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide, useScreenScale } from '#/theme/useScreenScale';
import { useDescOf } from './useDescOf';

const HEADING = 80;

/** All matches, as the cards that the Home tab has. */
export function SearchResultList({ units }: { units: readonly MainPageUnit[] }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const descOf = useDescOf();
  const { bottom } = useScreenScale();
  const columns = useIsWide() ? 4 : 2;
  const { sight, onScroll } = useSight(size(HEADING));
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={50}
      contentContainerStyle={{ paddingBottom: bottom }}
      onScroll={onScroll}
    >
      <Text role="heading" style={styles.heading}>
        {t('search_results')}
      </Text>
      <OftenUnitLayout
        dataSource={units}
        columns={columns}
        sight={sight}
        renderItem={(item) => <OftenUnit item={item} type="search" place={descOf(item)} />}
      />
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: { marginHorizontal: size(28), fontSize: size(28), lineHeight: size(HEADING), fontWeight: '500', color: theme.titleTextColor },
}));
