import { lazy, Suspense, type ComponentProps, type ComponentType } from 'react';
import { View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/AppIcon';
import { Press } from '#/common/Press';
import type { Slider as RealSlider } from '#/common/slide/Slider';
import { StillSlider } from '#/common/slide/StillSlider';
import { useFun } from '#/core/useFun';
import { getDeviceFunMaxVal } from '#/device/funs';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useLook } from '#/theme/theme';
import { useDisabledOperation } from '../context';
import { useUntil } from '../useUntil';

// What follows a finger is too heavy for the first screen: its picture stands in until it has come.
const Slider = lazy<ComponentType<ComponentProps<typeof RealSlider>>>(() =>
  import('#/common/slide/Slider').then(
    (loaded) => ({ default: loaded.Slider }),
    () => ({ default: StillSlider }),
  ),
);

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
  const { theme, size } = useLook();
  const inert = useDisabledOperation();
  const [vol, mute] = [useFun(device, 'vol'), useFun(device, 'mute')];
  // A host with zones is sent another function, and reports its volume later.
  const [released, release] = useUntil<number>(vol.value);
  const slider = {
    name: t('vol'),
    value: released ?? vol.number,
    range: { min: vol.minimum, max: getDeviceFunMaxVal(device, 'vol', 100), step },
    disabled: inert || locked,
    fillColor: locked || device.online === false ? '#888888' : undefined,
    onSend(volume: number) {
      release(volume);
      onSend(volume);
    },
  };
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
        <Suspense fallback={<StillSlider {...slider} />}>
          <Slider {...slider} />
        </Suspense>
      </View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  bar: { position: 'absolute', left: size(26), right: size(30), bottom: size(12), flexDirection: 'row', gap: size(26) },
  mute: { width: size(88), height: size(88), alignItems: 'center', justifyContent: 'center' },
  slider: { flex: 1 },
}));
