// The colours that the user keeps for a room's lights, and the sheet in which they are chosen.
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { toggled } from '#/common/input/toggled';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { hsv2Hex } from '#/core/format/color';
import { list, number, record, text } from '#/core/request/readers';
import { roomColors, type RoomColor } from '#/device/roomLights';
import { useText } from '#/locales/text';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { getLightQuickShowBtn, setLightQuickShowBtn, useLightQuickShowBtn } from '#/screen/Device/panel/Light/shared/settings';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { Swatch } from './Swatch';

const readColor = record({ id: text, name: text, hue: number, sat: number, light: number }, 'id', 'name', 'hue', 'sat', 'light');
const readColors = (stored: unknown): RoomColor[] => list(readColor)(stored) ?? [];

const faceOf = ({ name, hue, sat, light }: RoomColor) => ({ name, color: hsv2Hex(hue, sat, light) });

/** How many swatches fit the row. */
const FITTING = 4;

export function RoomColors({ structId, onPress }: { structId: string; onPress: (color: RoomColor) => void }) {
  const styles = useStyles();
  const t = useText();
  const chosen = readColors(useLightQuickShowBtn(structId));
  if (chosen.length === 0) return <Text style={styles.hint}>{t('please_click_icon_add_color')}</Text>;
  return <ColorRow key={chosen.map(({ id }) => id).join()} chosen={chosen} onPress={onPress} />;
}

function ColorRow({ chosen, onPress }: { chosen: RoomColor[]; onPress: (color: RoomColor) => void }) {
  const styles = useStyles();
  const { size } = useTheme();
  const [fraction, setFraction] = useState(0);
  return (
    <View style={styles.page}>
      <HorizontalScroll
        scrollEnabled={chosen.length >= FITTING}
        scrollEventThrottle={16}
        contentContainerStyle={styles.swatches}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
          setFraction(Math.min(1, Math.max(0, contentOffset.x / Math.max(1, contentSize.width - layoutMeasurement.width))))
        }
      >
        {chosen.map((color) => (
          <Swatch key={color.id} {...faceOf(color)} onPress={() => onPress(color)} />
        ))}
      </HorizontalScroll>
      {chosen.length > FITTING ? (
        <View style={styles.track}>
          <View style={[styles.thumb, { left: fraction * size(25) }]} />
        </View>
      ) : null}
    </View>
  );
}

export function ChooseColorsButton({ structId }: { structId: string }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);

  async function choose() {
    const before = readColors(getLightQuickShowBtn(structId));
    const chosen = await show<RoomColor[]>((close) => <ColorChooser before={before} onAnswer={close} />).answer;
    if (chosen) setLightQuickShowBtn(structId, chosen);
  }

  return (
    <Press aria-label={t('choose_color')} hitSlop={size(20)} style={styles.settings} onPress={() => void choose()}>
      <AppIcon name="common_setting_new" size={size(32)} color={theme.settingColor} />
    </Press>
  );
}

function ColorChooser({ before, onAnswer }: { before: RoomColor[]; onAnswer: (chosen?: RoomColor[]) => void }) {
  const styles = useStyles();
  const t = useText();
  const all = roomColors(t);
  const [ids, setIds] = useState(before.map(({ id }) => id));
  const header = (
    <View style={styles.bar}>
      <Press style={styles.answer} onPress={() => onAnswer()}>
        <Text style={[styles.word, styles.cancel]}>{t('cancel')}</Text>
      </Press>
      <Text role="heading" numberOfLines={1} style={[styles.word, styles.title]}>
        {t('choose_color')}
      </Text>
      <Press style={[styles.answer, styles.ok]} onPress={() => onAnswer(ids.flatMap((id) => all.find((color) => color.id === id) ?? []))}>
        <Text style={styles.word}>{t('ok1')}</Text>
      </Press>
    </View>
  );
  return (
    <Sheet clear name={t('choose_color')} header={header} style={styles.sheet}>
      <View style={styles.grid}>
        {all.map((color) => (
          <Swatch
            key={color.id}
            {...faceOf(color)}
            ticked={ids.includes(color.id)}
            style={styles.cell}
            onPress={() => setIds(toggled(ids, color.id))}
          />
        ))}
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  hint: { flex: 1, textAlign: 'center', fontSize: size(24), color: theme.swatchName },
  page: { flex: 1, alignSelf: 'stretch' },
  swatches: { flexGrow: 1, paddingTop: size(44), justifyContent: 'space-evenly' },
  track: {
    position: 'absolute',
    bottom: size(10),
    alignSelf: 'center',
    width: size(40),
    height: size(6),
    borderRadius: size(3),
    backgroundColor: theme.indicatorBgColor,
  },
  thumb: { width: size(14), height: size(6), borderRadius: size(3), backgroundColor: theme.indicatorInnerColor },
  settings: { position: 'absolute', top: size(20), right: size(28) },
  sheet: { backgroundColor: theme.chooserSheet },
  bar: { height: size(88), flexDirection: 'row', alignItems: 'center', backgroundColor: theme.chooserBar },
  answer: { minWidth: size(180), alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: size(40) },
  ok: { alignItems: 'flex-end' },
  word: { fontSize: size(30), color: theme.textDefault },
  cancel: { color: theme.chooserCancel },
  title: { flex: 1, textAlign: 'center', fontWeight: '500' },
  grid: { minHeight: size(338), paddingHorizontal: size(10), paddingTop: size(30), flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '16.6%', height: size(150) },
}));
