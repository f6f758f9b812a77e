/*
 * Shows a toilet's washing modes with the dials of the running one, and cells for its other
 * functions. The mode read from wash_mode decides what stands on top: tabs of dials if that mode
 * has any, otherwise the picture. The parts upper, washing and others are built once and then
 * arranged for a low or a normal window. Each Cell reads and writes its own function.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { choose } from '#/common/overlay/choose';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { levelWords, toilets, WARM_AIR, type ToiletFunction } from '#/device/bath/toilet';
import { allNamedOptions } from '#/device/climateOptions';
import { kindOf } from '#/device/kinds';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow, useScreenScale } from '#/theme/useScreenScale';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { usePanelDevice } from '../kit/usePanelDevice';
import { colors } from './colors';
import { DialTabs, FunDial } from './KohlerDial';
import { CellGrid, ConsumptionLines, RoundButton, DiscRow, FunctionCell, toggleSterilization } from './pieces';

/** The first screenful is for washing; all other functions stand below it. In a low window they stand beside the toilet or its dial. */
export default function Toilet() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { bottom } = useScreenScale();
  const isLow = useIsLow();
  // The visible height of the scroll view, 0 until its first layout. It becomes the minimum height
  // of the washing section and so pushes the other functions below the first screenful.
  const [height, setHeight] = useState(0);
  const { device, values, write } = usePanelDevice();
  // Any panel other than KohlerMt takes the KohlerMtg lists.
  const { modes, functions } = kindOf(device.pageType).panel === 'KohlerMt' ? toilets.KohlerMt : toilets.KohlerMtg;
  const running = checkParseInt(values.wash_mode);
  // Undefined both when no listed mode is running and when the running one has no tabs; either way
  // the picture is shown.
  const tabs = modes.find(({ value }) => value === running)?.tabs;
  // The key remounts the tabs when the mode changes, so each mode opens at its first tab instead
  // of keeping an index from another list.
  const upper = tabs ? (
    <DialTabs
      key={running}
      tabs={tabs.map(([funNo, title]) => ({
        title: t(title),
        page: (
          <FunDial key={funNo} funNo={funNo} name={t(title)}>
            <ConsumptionLines />
          </FunDial>
        ),
      }))}
    />
  ) : (
    <View style={styles.resting}>
      <ConsumptionLines />
      <StagePicture name="newDevice/closestool_on" width={360} style={styles.picture} />
    </View>
  );
  // Pressing the running mode stops it by writing 0. While mode 2 runs, a press on 2 writes 0 and
  // a press on 1 writes 1.
  const washing = (
    <DiscRow>
      {modes.map(({ value, title, signs }) => (
        <RoundButton
          key={value}
          label={t(title)}
          signs={signs}
          chosen={value === running}
          onPress={() => write([{ funNo: 'wash_mode', value: value === running ? 0 : value }])}
        />
      ))}
    </DiscRow>
  );
  // All these cells are disabled while warm air runs. In a low window the plain style follows and
  // removes the card's background.
  const others = (
    <View style={[styles.functions, isLow && styles.plain]}>
      <CellGrid>
        {functions.map((each) => (
          <Cell key={each.funNo} {...each} disabled={running === WARM_AIR} />
        ))}
      </CellGrid>
    </View>
  );
  // The low layout does without the measured height and the hint to look further down.
  if (isLow)
    return (
      <PanelColumn>
        {upper}
        <Fold />
        <Gap weight={1} />
        {washing}
        <Gap weight={1} />
        {others}
      </PanelColumn>
    );
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <View style={[styles.first, { minHeight: height }]}>
        {upper}
        {washing}
        <View aria-hidden style={styles.hint}>
          <AppIcon name="common_down" size={size(40)} color={theme.text9} />
          <Text style={styles.more}>{t('combined_look_up_more')}</Text>
        </View>
      </View>
      {others}
    </ScrollView>
  );
}

function Cell({ funNo, title, icon, kind, heading, disabled }: ToiletFunction & { disabled: boolean }) {
  const t = useText();
  const { device, values, write } = usePanelDevice();
  // The same value is read as a switch and as a level, since either one may light the cell.
  const on = checkTrueOrFalse(values[funNo]);
  // A negative result counts as level 0, which means unlit and without a mark.
  const level = Math.max(0, checkParseInt(values[funNo]));
  const words = levelWords[funNo];
  // Words start at level 1, so level 2 takes words[1]. A level past the end falls back to the
  // first word: with three words, level 5 does. Level 0 has none.
  const word = words && level > 0 ? t(words[level - 1] ?? words[0]) : undefined;

  // Offers the function's options with the present level marked as current. If the choice resolves
  // to undefined, nothing is written.
  async function pick() {
    const options = allNamedOptions(device, funNo);
    const value = await choose(t(heading ?? title), options, { titled: true, current: String(level) });
    if (value !== undefined) write([{ funNo, value, hold: true }]);
  }

  // Picks the press handler by the cell's kind. For "shown" it is undefined, and FunctionCell then
  // renders a plain state that can't be pressed.
  const press = {
    toggle: () => write([{ funNo, value: !on, hold: true }]),
    // Goes through a question before switching on; switching off happens at once.
    confirmed: () => void toggleSterilization(device.uuid, on),
    level: () => void pick(),
    shown: undefined,
  }[kind];
  return (
    <FunctionCell
      icon={icon}
      label={t(title)}
      lit={on || level > 0}
      mark={word ?? (kind === 'level' && level > 0 ? level : undefined)}
      disabled={disabled}
      opens={kind === 'level'}
      onPress={press}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  first: { alignItems: 'center' },
  resting: { flexGrow: 1, alignItems: 'center', paddingTop: size(60) },
  picture: { marginVertical: 'auto' },
  hint: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: size(30),
    paddingTop: size(30),
    paddingBottom: size(20),
    ...gradient(theme.hintBand),
  },
  more: { fontSize: size(24), color: theme.text9 },
  functions: { alignSelf: 'stretch', paddingVertical: size(60), backgroundColor: theme.listCard },
  plain: { paddingVertical: size(20), backgroundColor: 'transparent' },
}));
