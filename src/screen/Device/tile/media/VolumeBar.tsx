import { View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { PlainSlider } from '#/common/slider/PlainSlider';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { useDisabledOperation } from '../context';

type Props = {
  device: Partial<DeviceRecord>;
  glyph: GlyphName;
  level: number;
  range: { min: number; max: number; step: number };
  /** Grey, and takes no finger. */
  locked?: boolean;
  onMute: () => void;
  onSend: (volume: number) => void;
};

/** The foot of a wide tile. It sends once, at release. */
export function VolumeBar({ device, glyph, level, range, locked = false, onMute, onSend }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const inert = useDisabledOperation();
  const mute = useFun(device, 'mute');
  return (
    <View style={styles.bar}>
      <Press
        role="switch"
        aria-label={t('mute')}
        aria-checked={mute.on}
        disabled={inert || !mute.present}
        style={styles.mute}
        onPress={onMute}
      >
        <AppIcon name={glyph} size={size(50)} color={locked ? theme.text9 : theme.iconDefaultColor} />
      </Press>
      <View style={styles.slider}>
        <PlainSlider
          name={t('vol')}
          value={level}
          range={range}
          disabled={inert || locked}
          fillColor={locked || device.online === false ? theme.lockedVolume : undefined}
          onSend={onSend}
        />
      </View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  bar: { position: 'absolute', left: size(16), bottom: size(12), flexDirection: 'row' },
  mute: { width: size(88), height: size(88), paddingRight: size(10), alignItems: 'flex-end', justifyContent: 'center' },
  slider: { width: size(560) },
}));
