import { Text, View } from 'react-native';
import { Slider } from '#/common/slider/Slider';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { closedShare, moveWrites } from '#/device/curtain';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons } from '../kit/MoveButtons';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { useFunSlider } from '../kit/useFunSlider';
import { glyphsOf, useDisc } from './buttons';
import { colors } from './colors';
import { WindowPicture } from './WindowPicture';

export default function WindowOpener() {
  const styles = useStyles();
  const device = usePageDevice();
  const position = useFun(device, 'position');
  // One that doesn't say how far it is open stands ajar.
  const open = position.present ? 1 - closedShare(position.value) / 100 : 0.5;
  return (
    <PanelColumn>
      <Gap weight={100} />
      <WindowPicture pageType={device.pageType} open={open} />
      <Fold />
      <Gap weight={100} />
      {position.present ? (
        <>
          <Position />
          <Gap weight={100} />
        </>
      ) : null}
      <MoveButtons
        glyphs={glyphsOf(device)}
        look={useDisc(position.present ? 120 : 160)}
        style={styles.block}
        onMove={(move) => applyWrites(device.uuid, moveWrites(move))}
      />
      <Gap weight={200} />
    </PanelColumn>
  );
}

/** How far it is closed, to see and to set. */
export function Position() {
  const styles = useStyles();
  const { theme } = useTheme();
  const t = useText();
  const slider = useFunSlider('position');
  const device = usePageDevice();
  const value = Math.trunc(closedShare(useFun(device, 'position').value));
  return (
    <View style={styles.block}>
      <Slider {...slider} name={t('position_close_percent')} value={value} unit="%" restColor={theme.sliderBgColorDefault} />
      <Text style={styles.word}>{device.online === false ? t('offline') : t('closed_percent', { value })}</Text>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  block: { width: size(590) },
  word: { textAlign: 'center', fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
