import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { isNumber } from '#/core/format/check';
import type { Entry } from '#/device/climateTables';
import { checkHasFunValidVal } from '#/device/funs';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { Fold, Gap, PanelColumn, ReadingsLine } from '../../kit/PanelColumn';
import { colors } from '../colors';
import { usePanelDevice } from '../../kit/usePanelDevice';

const HEATING = '1';
const modes: Entry[] = [
  { value: HEATING, icon: 'aircon_mode_heat', text: 'mode_hot' },
  { value: '2', icon: 'aircon_mode_cool', text: 'mode_cold' },
];

/** The colour of what is chosen: that of the mode while the unit is `active`, else grey. */
export function useStateColor(active: boolean) {
  const { theme } = useTheme(colors);
  const { mode = HEATING } = usePanelDevice().values;
  if (!active) return theme.restingState;
  return mode === HEATING ? theme.heatingState : theme.coolingState;
}

type Props = {
  readings: readonly [funNo: FunKey, label: string, unit: string][];
  /** What its `switch` can be: off and two named states. */
  states: readonly Entry[];
  on: boolean;
  color: string;
  /** The temperature control. */
  children: ReactNode;
};

/** The card of both Jf units: readings, a temperature control, and tabs for the mode and the switch. In a low window it is two. */
export function JfCard({ readings, states, on, color, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const { values } = usePanelDevice();
  const [tab, setTab] = useState(0);
  const isLow = useIsLow();
  const names = [t('mode'), t('Switch')];
  const page = (index: number) =>
    index === 0 ? (
      <Tiles name={t('mode')} funNo="mode" entries={modes} usual={HEATING} color={color} disabled={!on} />
    ) : (
      <Tiles name={t('Switch')} funNo="switch" entries={states} usual="0" color={color} />
    );
  const temperature = (
    <>
      <Gap weight={80} />
      <ReadingsLine texts={readings.map(([funNo, label, unit]) => `${label} ${isNumber(values[funNo]) ? values[funNo] : '-'}${unit}`)} />
      <Gap weight={80} />
      {children}
      <Gap weight={80} />
    </>
  );
  const choices = (
    <>
      <View style={styles.tabs}>
        <TabBar names={names} index={tab} onIndex={setTab} spread />
        <Pager count={names.length} index={tab} onIndex={setTab} page={page} />
      </View>
      <Gap weight={40} />
    </>
  );
  if (isLow)
    return (
      <PanelColumn>
        <View style={[styles.card, styles.low]}>{temperature}</View>
        <Fold />
        <View style={[styles.card, styles.low]}>{choices}</View>
      </PanelColumn>
    );
  return (
    <PanelColumn>
      <View style={styles.card}>
        {temperature}
        {choices}
      </View>
    </PanelColumn>
  );
}

type TilesProps = { name: string; funNo: FunKey; entries: readonly Entry[]; usual: string; color: string; disabled?: boolean };

function Tiles({ name, funNo, entries, usual, color, disabled = false }: TilesProps) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { device, values, write } = usePanelDevice();
  const offered = entries.filter(({ value }) => checkHasFunValidVal(device, funNo, value));
  return (
    <View role="radiogroup" aria-label={name} style={styles.tiles}>
      {offered.map(({ value, icon, text }) => {
        const chosen = value === (values[funNo] ?? usual);
        return (
          <Press
            key={value}
            role="radio"
            aria-checked={chosen}
            disabled={disabled}
            style={[styles.tile, chosen && styles.chosen]}
            onPress={() => write([{ funNo, value, hold: true }])}
          >
            <AppIcon name={icon} size={size(60)} color={chosen ? color : theme.text6} />
            <Text style={[styles.word, chosen && styles.chosenWord]}>{t(text)}</Text>
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    flexGrow: 1,
    width: size(694),
    marginVertical: size(28),
    alignItems: 'center',
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  low: { flexGrow: 0, marginVertical: size(20) },
  tabs: { alignSelf: 'stretch', height: size(330) },
  tiles: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  tile: { width: size(190), alignItems: 'center', gap: size(16), paddingVertical: size(28), borderRadius: size(20) },
  chosen: { backgroundColor: theme.dialogInputBg },
  word: { textAlign: 'center', fontSize: size(28), color: theme.text6 },
  chosenWord: { color: theme.textDefault },
}));
