import { Text, View } from 'react-native';
import { Slider } from '#/common/slide/Slider';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { closedShare, moveWrites, type Move } from '#/device/curtain';
import { checkHasFun } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons } from '../kit/MoveButtons';
import { Gap, PanelColumn } from '../kit/PanelColumn';
import { useFunSlider } from '../kit/useFunSlider';
import { Centred, glyphsOf, useColumn, useDisc } from './buttons';
import { colors } from './colors';

export default function WindowOpener() {
  const styles = useStyles();
  const column = useColumn();
  const device = usePageDevice();
  const hasPosition = checkHasFun(device, 'position');
  const look = useDisc(hasPosition ? 120 : 200);
  const onMove = (move: Move) => applyWrites(device.uuid, moveWrites(move));
  const buttons = <MoveButtons glyphs={glyphsOf(device)} look={look} style={hasPosition ? styles.block : column.buttons} onMove={onMove} />;
  if (!hasPosition) return <Centred>{buttons}</Centred>;
  return (
    <PanelColumn>
      <Gap weight={480} />
      {buttons}
      <Gap weight={280} />
      <Position />
      <Gap weight={494} />
    </PanelColumn>
  );
}

/** How far it is closed, to see and to set. */
export function Position() {
  const styles = useStyles();
  const { theme } = useLook();
  const t = useText();
  const slider = useFunSlider('position');
  const value = Math.trunc(closedShare(useFun(usePageDevice(), 'position').value));
  return (
    <View style={styles.block}>
      <Slider {...slider} name={t('position_close_percent')} value={value} unit="%" restColor={theme.sliderBgColorDefault} />
      <View style={styles.words}>
        <Text style={styles.word}>{t('position_close_percent')}</Text>
        <Text style={styles.word}>{`${value}%`}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  block: { width: size(590) },
  words: { flexDirection: 'row', justifyContent: 'space-between' },
  word: { fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
