import { Text, View } from 'react-native';
import { checkParseInt } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { colors } from '../../panel/WallPanel/colors';
import { Face } from '../../panel/WallPanel/Face';
import { Battery } from '../../tile/corner';

/** Where the keys 1 to 4 are. */
const edges = ['top', 'bottom', 'left', 'right'] as const;

/** A wireless knob's battery, and its front with the keys' names. */
export function KnobFace({ knob }: { knob: Partial<DeviceRecord> }) {
  const styles = useStyles();
  const t = useText();
  const energy = useFun(knob, 'energy');
  return (
    <View style={styles.stage}>
      <View style={styles.corner}>{energy.present ? <Battery level={checkParseInt(energy.value)} /> : null}</View>
      <Face picture="panel/wall/rotate">
        {edges.map((edge, index) => (
          <View key={edge} style={[styles.mark, styles[edge]]}>
            <View style={index < 2 ? styles.horizontalBar : styles.verticalBar} />
            <Text style={styles.name}>{t('button_number', { number: index + 1 })}</Text>
          </View>
        ))}
      </Face>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => {
  const bar = { borderRadius: size(4), backgroundColor: theme.logo };
  return {
    stage: { alignItems: 'center', marginBottom: size(36) },
    corner: { alignSelf: 'flex-start', width: size(176), height: size(90) },
    mark: { position: 'absolute', alignItems: 'center', gap: size(10) },
    top: { top: size(22) },
    bottom: { bottom: size(22), flexDirection: 'column-reverse' },
    left: { left: size(18), width: size(116), flexDirection: 'row' },
    right: { right: size(18), width: size(116), flexDirection: 'row-reverse' },
    horizontalBar: { ...bar, width: size(50), height: size(8) },
    verticalBar: { ...bar, width: size(8), height: size(50) },
    name: { flexShrink: 1, textAlign: 'center', fontSize: size(22), color: theme.faceText },
  };
});
