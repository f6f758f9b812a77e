import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { MarqueeText } from '#/common/display/MarqueeText';
import { useDevice } from '#/core/home/useDevice';
import { useFun } from '#/core/home/useFun';
import { kindOf, unitSizes } from '#/device/kinds';
import { getPanelButtonName, relaySwitchKey } from '#/device/wallPanel/relays';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../panel/WallPanel/colors';
import { openPage } from '../../panel/WallPanel/openPage';
import { RelayStateIcon } from '../../panel/WallPanel/RelayStateIcon';

type Props = { relay: DeviceRecord; panelName?: string; isBound: boolean; onBind: () => void; onUnbind: () => void };

/** A light relay as a tile, with its switch and the button that binds or unbinds it. */
export function RelayCard({ relay: listed, panelName, isBound, onBind, onUnbind }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const relay = { ...listed, ...useDevice(listed.uuid) };
  const name = getPanelButtonName(relay.name, panelName);
  // The button lies on top of the card's own, so the room's line has to leave it space.
  const [buttonWidth, setButtonWidth] = useState(0);
  return (
    <View role="group" aria-label={name} style={styles.card}>
      <Press style={styles.face} onPress={() => openPage(relay)}>
        <View style={styles.link}>
          <RelayStateIcon deviceId={relay.uuid} />
          <CommonImage name={isBound ? 'common/bind_logo' : 'common/unbind_dark'} style={styles.linkPicture} />
          <AppIcon name="category_panel" size={size(44)} color={theme.keyGlyph} />
        </View>
        <RelayWords relay={relay} name={name}>
          <View style={{ width: buttonWidth, height: size(56) }} />
        </RelayWords>
      </Press>
      <View style={styles.switch}>
        <RelaySwitch relay={relay} />
      </View>
      <View style={styles.button} onLayout={({ nativeEvent }) => setButtonWidth(nativeEvent.layout.width)}>
        <RowButton label={t(isBound ? 'unbind' : '绑定')} of={name} quiet={isBound} onPress={isBound ? onUnbind : onBind} />
      </View>
    </View>
  );
}

/** A relay's name above its room. The children take the end of the room's line. */
export function RelayWords({ relay, name = relay.name, children }: { relay: DeviceRecord; name?: string; children?: ReactNode }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.words}>
      <MarqueeText style={styles.name}>{name}</MarqueeText>
      <View style={styles.link}>
        <View style={styles.roomBox}>
          <MarqueeText style={styles.room}>{relay.roomId ? relay.desc : t('未分配')}</MarqueeText>
        </View>
        {children}
      </View>
    </View>
  );
}

export function RelaySwitch({ relay }: { relay: DeviceRecord }) {
  const { present, on, send } = useFun(relay, relaySwitchKey(relay));
  if (!present || kindOf(relay.pageType).look.hideSwitch) return null;
  return <ToggleSwitch small name={relay.name ?? ''} value={on} onValueChange={(value) => send(value)} />;
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    width: size(unitSizes.square.w),
    height: size(unitSizes.square.h),
    borderRadius: size(30),
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(180deg, ${theme.unitLinearStart}, ${theme.unitLinearEnd})`),
  },
  face: { flex: 1, padding: size(30), paddingTop: size(40), justifyContent: 'space-between' },
  link: { flexDirection: 'row', alignItems: 'center', gap: size(8) },
  linkPicture: { width: size(32), height: size(32) },
  switch: { position: 'absolute', top: size(40), right: size(30) },
  button: { position: 'absolute', bottom: size(30), right: size(30), maxWidth: size(210) },
  words: { gap: size(8) },
  roomBox: { flex: 1 },
  name: { fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  room: { fontSize: size(24), color: theme.listTextSub },
}));
