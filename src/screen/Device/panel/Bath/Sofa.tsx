/*
 * Shows a sofa's picture, one card of three buttons for each movable part, and rows for its
 * switches. Everything is built from the three tables below: crossing parts with moves gives nine
 * buttons, each writing a move's number to its part's function. The part cards are rendered for
 * every sofa, the switches only where the device has them.
 */
import { Text, View } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { SwitchRow } from '../kit/FunRows';
import { DiscButton } from '../kit/MoveButtons';
import { PanelCard } from '../kit/PanelCard';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { usePanelDevice } from '../kit/usePanelDevice';

/**
 * Each entry pairs the function to write with the text key of its title. The const assertion keeps
 * these strings as literal types; without it they would widen to string.
 */
const parts = [
  ['head_status', 'headrest'],
  ['waist_status', 'waist'],
  ['stretch_status', 'sofa_leg_rest'],
] as const;

/**
 * Each entry holds a glyph, a text key and the number to write. They stand in screen order, not in
 * number order: pausing the headrest writes 3 to head_status and leaves the other parts alone.
 */
const moves = [
  ['button_sub', '自减', 2],
  ['button_pause', 'pause', 3],
  ['button_add', '自增', 1],
] as const;

/**
 * Filtered by has before rendering, so a function the device lacks leaves no empty row.
 */
const switches = [
  ['vibration_switch', 'vibration'],
  ['heat_switch', 'heat1'],
  ['cool_swtich', 'mode_cold'],
  ['light_switch', 'light'],
] as const;

/** An electric sofa. Each tap starts a motor, which stops at its end or at "pause". */
export default function Sofa() {
  const styles = useStyles();
  const { theme } = useTheme();
  const t = useText();
  const { has, write } = usePanelDevice();
  return (
    <PanelColumn>
      <StagePicture name="newDevice/sofa" width={400} style={styles.picture} />
      <Fold />
      {parts.map(([funNo, title]) => (
        <PanelCard key={funNo} role="group" aria-label={t(title)} style={styles.card}>
          <Text style={styles.title}>{t(title)}</Text>
          <View style={styles.keys}>
            {moves.map(([glyph, label, value]) => (
              <DiscButton
                key={value}
                glyph={glyph}
                label={`${t(title)}: ${t(label)}`}
                diameter={100}
                glyphSize={48}
                ink={theme.textDefault}
                fill={theme.backgroundInactive}
                onPress={() => write([{ funNo, value }])}
              />
            ))}
          </View>
        </PanelCard>
      ))}
      {switches
        .filter(([funNo]) => has(funNo))
        .map(([funNo, title]) => (
          <SwitchRow key={funNo} funNo={funNo} title={t(title)} hold={false} />
        ))}
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  picture: { marginVertical: size(60) },
  card: { paddingVertical: size(30), gap: size(24) },
  title: { textAlign: 'center', fontSize: size(34), fontWeight: '500', color: theme.textDefault },
  keys: { flexDirection: 'row', justifyContent: 'space-around' },
}));
