import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { wholeUnlessStepped } from '#/common/slider/range';
import { Slider } from '#/common/slider/Slider';
import { checkHasFun, checkHasFuns } from '#/device/funs';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { PanelCard, PanelTitle } from './PanelCard';
import { useSurface } from './surface';
import { useFunKey } from './useFunKey';
import { useFunSlider } from './useFunSlider';

type Props = {
  funNo: FunKey;
  title: string;
  icon?: GlyphName;
  /** A tap on the title line. */
  iconClick?: () => void;
  /** The device is off: the card is dimmed and its slider refuses. The volume's step buttons still work. */
  disabled?: boolean;
  /** The slider refuses, and the card looks the same. */
  locked?: boolean;
  /** A volume, which some devices can also, or only, step. */
  isVol?: boolean;
};

/** A card with a slider for one function. */
export function CommonSliderItem({ funNo, title, icon, iconClick, disabled = false, locked = false, isVol = false }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { track } = useSurface();
  const device = usePageDevice();
  const slider = useFunSlider(funNo, { step: 0 });
  const steps = isVol && checkHasFuns(device, ['volplus', 'volsub']);
  const slides = !steps || checkHasFun(device, 'vol');
  const head = (
    <View style={styles.head}>
      <AppIcon name={icon} size={size(32)} color={theme.text9} />
      <PanelTitle>{slides ? `${title} ${wholeUnlessStepped(slider.value, slider.range)}` : title}</PanelTitle>
    </View>
  );
  return (
    <PanelCard dimmed={disabled} style={styles.card}>
      {iconClick ? (
        <Press activeOpacity={0.5} onPress={() => iconClick()}>
          {head}
        </Press>
      ) : (
        head
      )}
      {slides ? (
        <View style={styles.line}>
          {steps ? <VolumeKey funNo="volsub" icon="aircon_temp_reduce" /> : null}
          <View style={styles.slider}>
            <Slider name={title} {...slider} restColor={track} disabled={disabled || locked} />
          </View>
          {steps ? <VolumeKey funNo="volplus" icon="aircon_temp_add" /> : null}
        </View>
      ) : (
        <View style={styles.line}>
          <VolumeKey funNo="volplus" />
          <VolumeKey funNo="volsub" />
        </View>
      )}
    </PanelCard>
  );
}

function VolumeKey({ funNo, icon }: { funNo: 'volplus' | 'volsub'; icon?: GlyphName }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const surface = useSurface();
  const { press } = useFunKey(funNo, false);
  const name = `${t('vol')}${funNo === 'volplus' ? '+' : '-'}`;
  return icon ? (
    <Press {...press} aria-label={name} hitSlop={size(14)}>
      <AppIcon name={icon} size={size(60)} color={theme.text9} />
    </Press>
  ) : (
    <Press {...press} style={[styles.key, { backgroundColor: surface.key }]}>
      <Text style={[styles.keyText, { color: surface.title }]}>{name}</Text>
    </Press>
  );
}

const useStyles = makeStyles((_, size) => ({
  card: { minHeight: size(180), paddingBottom: size(12) },
  head: { minHeight: size(80), paddingTop: size(10), flexDirection: 'row', alignItems: 'center', gap: size(10) },
  line: { height: size(88), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  slider: { flex: 1 },
  key: { flex: 1, height: size(80), marginBottom: size(8), justifyContent: 'center', borderRadius: size(20) },
  keyText: { textAlign: 'center', fontSize: size(28) },
}));
