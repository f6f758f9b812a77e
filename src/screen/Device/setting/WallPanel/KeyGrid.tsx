import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { intoRows, type KeyGridLayout } from '#/device/wallPanel/keyGrids';
import type { WirelessPanelButton } from '#/device/wallPanel/relays';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../panel/WallPanel/colors';
import { KeyCell, type KeyProps } from './KeyCell';

const SIDE = 694;
const RING = 260;

type Props = KeyProps & {
  /** None for an arrangement that the app doesn't know. */
  layout?: KeyGridLayout;
  buttons: readonly WirelessPanelButton[];
};

/** A wireless panel's front, with a cell for each key. */
export function KeyGrid({ layout, buttons, ...keyProps }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  if (!layout || buttons.length === 0)
    return (
      <View style={[styles.card, styles.blank]}>
        <AppIcon name="category_panel" size={size(60)} color={theme.keyGlyph} />
        <Text style={styles.name}>{t('button_1')}</Text>
      </View>
    );
  const rows = intoRows(buttons, layout.rows);
  const height = size(SIDE / Math.min(rows.length, layout.rows.length));
  return (
    <View style={styles.card}>
      {rows.map((row, index) => (
        <View key={index} style={[styles.row, { height }, index > 0 && styles.lineAbove]}>
          {row.map((button, column) => (
            <View key={button.uuid} style={[styles.cell, column > 0 && styles.lineBefore]}>
              <KeyCell {...keyProps} layout={layout} button={button} chipAbove={layout.ring && index === 0} />
            </View>
          ))}
        </View>
      ))}
      {layout.ring && rows.length > 1 ? <View style={styles.ring} /> : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    width: size(SIDE),
    maxWidth: '100%',
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: size(30),
    borderWidth: size(1),
    borderColor: theme.line3,
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(180deg, ${theme.cardLinearStart}, ${theme.cardLinearEnd} 50%, ${theme.cardLinearEnd})`),
  },
  blank: { height: size(SIDE), alignItems: 'center', justifyContent: 'center', gap: size(12) },
  name: { fontSize: size(28), color: theme.listTextMain },
  row: { flexDirection: 'row' },
  cell: { flex: 1, minWidth: 0 },
  lineAbove: { borderTopWidth: size(1), borderColor: theme.line3 },
  lineBefore: { borderLeftWidth: size(1), borderColor: theme.line3 },
  ring: {
    position: 'absolute',
    top: size((SIDE - RING) / 2),
    alignSelf: 'center',
    width: size(RING),
    height: size(RING),
    borderRadius: size(RING / 2),
    borderWidth: size(1),
    borderColor: theme.line3,
    backgroundColor: theme.cardLinearEnd,
    pointerEvents: 'none',
  },
}));
