import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { DeviceIcon } from '#/common/display/icons';
import { NameLines } from '#/common/list/NameLines';
import { withFloor } from '#/core/home/roomNames';
import { useLayerList } from '#/core/home/rooms';
import { useDevice } from '#/core/home/useDevice';
import { isLocal, isSyncing, labelOf } from '#/device/wallPanel/bindings';
import { useText } from '#/locales/text';
import type { PanelBinding } from '#/service/panel.types';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { openPage, pushPage } from './openPage';
import { RelayStateIcon } from './RelayStateIcon';

/** Where a row stands: on a panel's page, on a wireless key's screen, or on a wireless knob's. */
export type BindPlace = 'page' | 'key' | 'knob';

type Props = { binding: PanelBinding; place: BindPlace; unBind: () => void };

/** One bound device. One that the home no longer has is nameless, and can still be unbound. */
export function BindItem({ binding, place, unBind }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const device = { ...useDevice(binding.uuid), uuid: binding.uuid };
  const onKnob = place === 'knob';
  const onKey = place === 'key';
  const label = labelOf(binding, onKnob);
  const name = (device.name ?? '') + (label ? `(${t(label)})` : '');
  const sync = !onKnob && isLocal(binding) && `${t('local')}(${t(isSyncing(binding) ? 'synchronizing' : 'sync_completed')})`;
  const room = withFloor(useLayerList(), device.desc, device.roomId);
  const desc = [room, sync].filter(Boolean).join(' ');
  return (
    <View style={styles.row}>
      {onKnob ? null : <DeviceIcon name={device.iconIndex?.toString()} size={size(onKey ? 48 : 60)} />}
      <Press
        aria-label={`${name} ${desc}`.trim() || t('device')}
        style={styles.device}
        onPress={() => (onKnob ? openPage : pushPage)(device)}
      >
        {onKnob ? <RelayStateIcon deviceId={binding.uuid} /> : null}
        <NameLines name={name} desc={desc} lines={onKey ? 1 : 2} />
      </Press>
      <Press
        aria-label={`${t('unbind')}: ${name}`}
        hitSlop={size(20)}
        style={[styles.unbind, onKey && styles.filled]}
        onPress={() => unBind()}
      >
        <Text style={[styles.unbindText, onKey && styles.filledText]}>{t('unbind')}</Text>
      </Press>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(26) },
  device: { flex: 1, minHeight: size(120), paddingVertical: size(16), flexDirection: 'row', alignItems: 'center', gap: size(26) },
  unbind: { minHeight: size(56), maxWidth: size(240), alignItems: 'center', justifyContent: 'center' },
  unbindText: { fontSize: size(26), color: theme.listTextRight },
  filled: { minWidth: size(100), paddingHorizontal: size(16), borderRadius: size(16), backgroundColor: theme.quietButton },
  filledText: { fontSize: size(24), color: theme.quietButtonText },
}));
