import { View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { PlainSlider } from '#/common/slide/PlainSlider';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunMaxVal } from '#/device/funs';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from '../colors';
import { useDisabledOperation } from '../context';
import { useUntil } from '../useUntil';

type Props = {
  device: Partial<DeviceRecord>;
  glyph: GlyphName;
  step: number;
  /** Grey, and takes no finger. */
  locked?: boolean;
  onMute: () => void;
  onSend: (volume: number) => void;
};

/** The foot of a wide tile. It sends once, at release. */
export function VolumeBar({ device, glyph, step, locked = false, onMute, onSend }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useLook(colors);
  const inert = useDisabledOperation();
  const [vol, mute] = [useFun(device, 'vol'), useFun(device, 'mute')];
  // A host with zones is sent another function, and reports its volume later.
  const [released, release] = useUntil<number>(vol.value);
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
          value={released ?? vol.number}
          range={{ min: vol.minimum, max: getDeviceFunMaxVal(device, 'vol', 100), step }}
          disabled={inert || locked}
          fillColor={locked || device.online === false ? theme.lockedVolume : undefined}
          onSend={(volume) => {
            release(volume);
            onSend(volume);
          }}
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
