import { Text, View } from 'react-native';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from './colors';

type Shown = { name?: string; desc?: string; iconIndex?: string | number };

/** A device's grey glyph, its name and below that its room. Fills the row that it stands in. */
export function DeviceWords({ device: { name, desc, iconIndex } }: { device: Shown }) {
  const styles = useStyles();
  const { theme, size } = useLook(colors);
  const icon = iconIndex?.toString();
  return (
    <>
      <AppIcon name={hasIcon(icon) ? icon : 'scene_control_device'} size={size(48)} color={theme.kindOther} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {desc ? (
          <Text numberOfLines={1} style={styles.desc}>
            {desc}
          </Text>
        ) : null}
      </View>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
}));
