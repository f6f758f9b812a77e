import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { periodFaces } from './template';

/** The glyph and the name of one period of the day. */
export function PeriodFace({ index, selected = false }: { index: number; selected?: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { icon, name } = periodFaces[index] ?? periodFaces[0];
  return (
    <View style={styles.face}>
      <View style={[styles.circle, selected && styles.selected]}>
        <AppIcon name={icon} size={size(48)} color={selected ? theme.white : theme.listTextSub} />
      </View>
      <Text numberOfLines={2} style={[styles.name, selected && styles.selectedName]}>
        {t(name)}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  face: { alignItems: 'center', gap: size(12) },
  circle: {
    width: size(96),
    height: size(96),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(48),
    backgroundColor: theme.circIconBgColor,
  },
  selected: { backgroundColor: theme.logo },
  name: { textAlign: 'center', fontSize: size(22), color: theme.listTextSub },
  selectedName: { color: theme.musicTabSelectText },
}));
