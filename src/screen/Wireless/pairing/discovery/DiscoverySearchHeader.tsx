import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { ClearableInput } from '#/common/input/ClearableInput';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { useSidePadding } from '#/common/page/PageBody';
import { useText } from '#/locales/text';
import { goBack } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../shared/colors';
import type { DiscoveryFilter } from './rules';

type Props = {
  searchText: string;
  filters: DiscoveryFilter;
  onChangeSearch: (text: string) => void;
  filterClick: () => void;
  scanClick: () => void;
};

export function DiscoverySearchHeader({ searchText, filters, onChangeSearch, filterClick, scanClick }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { top } = useSafeAreaInsets();
  const sides = useSidePadding();
  const isFiltering = filters.netState.length + filters.category.length > 0;
  return (
    <View style={[sides, { paddingTop: top }]}>
      <View style={styles.header}>
        <HeaderBackButton onPress={goBack} />
        <ClearableInput
          role="searchbox"
          placeholder={t('enter_search_content')}
          verbatim
          value={searchText}
          onChangeText={onChangeSearch}
          before={<AppIcon name="common_search" size={size(36)} color={theme.inputIcon} />}
          boxStyle={[styles.surface, styles.field]}
        />
        <Press aria-label={t('filter')} hitSlop={size(8)} style={[styles.surface, styles.round]} onPress={() => filterClick()}>
          <AppIcon name="common_filter" size={size(40)} color={isFiltering ? theme.logo : theme.titleTextColor} />
        </Press>
        <Press aria-label={t('scan')} hitSlop={size(8)} style={[styles.surface, styles.round]} onPress={() => scanClick()}>
          <AppIcon name="mine_scan" size={size(40)} color={theme.titleTextColor} />
        </Press>
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  header: { height: size(88), paddingRight: size(28), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  surface: { height: size(72), minHeight: 0, borderRadius: size(36), backgroundColor: theme.searchBox },
  field: { flex: 1, gap: size(12), paddingHorizontal: size(24) },
  round: { width: size(72), alignItems: 'center', justifyContent: 'center' },
}));
