import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { hsv2Hex } from '#/core/format/color';
import { colorName, colorPreset, SLOTS, storedPreset, type ColorPreset } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { editable } from '../shared/PresetTile';
import { useLightQuickOperateBtn, useLightQuickOperateColorBtn } from '../shared/settings';

type Props = { onPressItem?: (preset: ColorPreset) => void };

/** Six dots. A long press opens the screen that changes one. */
export function ColorPresets({ onPressItem }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {SLOTS.map((slot) => (
        <Dot key={slot} slot={slot} onPressItem={onPressItem} />
      ))}
    </View>
  );
}

function Dot({ slot, onPressItem }: Props & { slot: number }) {
  const styles = useStyles();
  const t = useText();
  const { uuid: deviceId, pageType } = usePageDevice();
  const stored = storedPreset('rgb', useLightQuickOperateColorBtn(deviceId, slot), useLightQuickOperateBtn(deviceId, slot));
  const preset = colorPreset(stored, slot);
  const title = t(pageType === 'hsvlight' ? 'color_control' : 'rgb_setting');
  return (
    <Press
      aria-label={t(colorName(preset))}
      style={styles.cell}
      onPress={() => onPressItem?.(preset)}
      {...editable(t('light_preset_edit'), () => goTo('LightQuickSetting', { title, deviceId, indexNo: slot, val: preset }))}
    >
      <View style={[styles.dot, { backgroundColor: hsv2Hex(preset.hue, preset.sat, 100) }]} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: {
    width: '100%',
    maxWidth: size(750),
    height: size(330),
    paddingHorizontal: size(40),
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
  },
  cell: { flex: 1, height: size(110), alignItems: 'center', justifyContent: 'center' },
  dot: { width: size(60), height: size(60), borderRadius: size(30), boxShadow: `inset 0 0 0 1px ${theme.swatchRim}` },
}));
