import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { DeviceIcon } from '#/common/display/icons';
import { getDeviceImg } from '#/img/devices';
import { getSceneIcon } from '#/img/scenes';
import { SecondLine } from '#/screen/Pick/records/SecondLine';
import type { WidgetCardItem } from '#/service/card';
import { makeStyles } from '#/theme/theme';
import { textOf, type CardKind } from './config';

/** One card of a group widget. It takes no press. */
export function WidgetCardView({ kind, item }: { kind: CardKind; item: WidgetCardItem }) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <View style={[styles.content, item.disabled && styles.disabled]}>
        <Picture kind={kind} name={textOf(item.iconIndex)} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
          <SecondLine item={item} />
        </View>
      </View>
    </View>
  );
}

function Picture({ kind, name }: { kind: CardKind; name: string }) {
  const styles = useStyles();
  // Many lamps have a glyph but no drawing, and would all look like the same unknown device.
  if (kind === 'device' && name && getDeviceImg(name) === getDeviceImg(undefined))
    return (
      <View style={styles.picture}>
        <DeviceIcon name={name} />
      </View>
    );
  return <CommonImage name={kind === 'scene' ? getSceneIcon(name) : getDeviceImg(name)} style={styles.picture} />;
}

const useStyles = makeStyles((theme, size) => ({
  card: { height: size(130), borderRadius: size(30), backgroundColor: theme.cardBackground, boxShadow: theme.cardShadow },
  content: { flex: 1, paddingHorizontal: size(20), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  disabled: { opacity: 0.7 },
  picture: { width: size(76), height: size(76), alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), fontWeight: '500', color: theme.textDefault },
}));
