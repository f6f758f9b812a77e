import { Text, View } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { ScanSpinner } from './ScanSpinner';

/** Heads the list of devices that a scan finds, and stands in for it until there is one. */
export function SearchingLine({ hasFound }: { hasFound: boolean }) {
  const styles = useStyles();
  const t = useText();
  if (!hasFound)
    return (
      <View role="progressbar" aria-label={t('设备搜索中')} style={styles.radar}>
        <ScanSpinner large />
      </View>
    );
  return (
    <View style={styles.searching}>
      <ScanSpinner />
      <Text style={styles.caption}>{`${t('设备搜索中')}...`}</Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  radar: { marginTop: size(300), alignItems: 'center' },
  searching: { marginTop: size(24), marginHorizontal: size(40), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  caption: { fontSize: size(24), color: theme.subTitleTextColor },
}));
