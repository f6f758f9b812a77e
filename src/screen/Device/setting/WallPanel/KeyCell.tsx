import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { MarqueeText } from '#/common/display/MarqueeText';
import { useDevice } from '#/core/home/useDevice';
import type { KeyGridLayout } from '#/device/wallPanel/keyGrids';
import { getPanelButtonName, type WirelessPanelButton } from '#/device/wallPanel/relays';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../panel/WallPanel/colors';
import { RelayStateIcon } from '../../panel/WallPanel/RelayStateIcon';

export type KeyProps = {
  /** It is cut out of the names of keys and relays. */
  panelName?: string;
  /** Without it no chips are drawn. */
  onChipPress?: (button: WirelessPanelButton) => void;
};

type Props = KeyProps & { layout: KeyGridLayout; button: WirelessPanelButton; chipAbove?: boolean };

/** A key, which opens its screen, and the chip with its relay. */
export function KeyCell({ layout, button, panelName, onChipPress, chipAbove }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const { uuid: deviceId, relay } = button;
  const title = useDevice(deviceId).name ?? button.name;
  const relayName = useDevice(relay?.uuid).name ?? relay?.name;
  const name = getPanelButtonName(title, panelName);
  const chipText = relay ? getPanelButtonName(relayName, panelName) : t(layout.chipText);
  const { glyph, compact, ring } = layout;
  const atLeft = glyph === 'left';
  const iconSide = compact ? 28 : 34;
  return (
    <View role="group" aria-label={name} style={[styles.cell, chipAbove && styles.reversed]}>
      <Press
        aria-label={name || title}
        style={[styles.key, glyph !== 'above' && styles.inLine, atLeft && styles.fromLeft, ring && styles.offRing]}
        onPress={() => goTo('WirelessPanelKeyScreen', { deviceId, title })}
      >
        <AppIcon name="category_panel" size={size(compact ? 48 : 60)} color={theme.keyGlyph} />
        <View style={[styles.words, atLeft && onChipPress && styles.overChip]}>
          <MarqueeText gap={50} pace={20} rest={3000} style={styles.name}>
            {name}
          </MarqueeText>
        </View>
      </Press>
      {onChipPress ? (
        <Press
          aria-label={relay ? `${t('bound_relay')}: ${chipText}` : t('bind_relay')}
          hitSlop={size(16)}
          style={[styles.chip, compact && styles.compact, atLeft && styles.besideGlyph]}
          onPress={() => onChipPress(button)}
        >
          {relay ? (
            <RelayStateIcon deviceId={relay.uuid} side={iconSide} />
          ) : (
            <AppIcon name="common_add_new" size={size(iconSide)} color={theme.logo} />
          )}
          <View style={styles.words}>
            <MarqueeText style={styles.chipText}>{chipText}</MarqueeText>
          </View>
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  cell: { flex: 1 },
  reversed: { flexDirection: 'column-reverse' },
  key: { flex: 1, paddingHorizontal: size(20), alignItems: 'center', justifyContent: 'center', gap: size(12) },
  inLine: { flexDirection: 'row' },
  fromLeft: { justifyContent: 'flex-start', paddingLeft: size(30), gap: size(22) },
  offRing: { paddingHorizontal: size(70) },
  words: { flexShrink: 1, maxWidth: '100%' },
  overChip: { marginBottom: size(70) },
  name: { fontSize: size(28), color: theme.listTextMain },
  chip: {
    alignSelf: 'center',
    maxWidth: '86%',
    height: size(64),
    marginVertical: size(26),
    paddingHorizontal: size(22),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(8),
    borderRadius: size(32),
    backgroundColor: theme.dialogInputBg,
  },
  compact: { height: size(54), paddingHorizontal: size(16) },
  besideGlyph: { position: 'absolute', left: size(100), bottom: 0, width: size(210) },
  chipText: { fontSize: size(24), color: theme.listTextSub },
}));
