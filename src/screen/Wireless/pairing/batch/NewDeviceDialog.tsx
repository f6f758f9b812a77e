import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { AppIcon } from '#/common/display/AppIcon';
import { ClearableInput } from '#/common/input/ClearableInput';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { askRoom, noRoom } from '../../shared/askRoom';
import { identify } from '../../shared/identify';
import { NearbyDevice } from '../../shared/NearbyDevice';
import type { Assignment, PairingDevice } from './pairingRun';

/**
 * Lets the user identify, name and place a device that has joined. Skipped or aborted, it keeps its name and gets no room.
 * `screen` is that of the pairing: another may be on top by then.
 */
export async function askNameAndRoom(device: PairingDevice, signal: AbortSignal, screen?: string): Promise<Assignment> {
  // It is in no slot: the run waits for its answer, so no other dialog may take its place.
  const dialog = show<Assignment>((close) => <NewDeviceDialog device={device} onAnswer={close} />, { stays: true, screen });
  signal.addEventListener('abort', () => dialog.close());
  return (await dialog.answer) ?? { structId: '', deviceName: device.name };
}

type Props = { device: PairingDevice; onAnswer: (assignment?: Assignment) => void };

function NewDeviceDialog({ device, onAnswer }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const [name, setName] = useState(device.name);
  const [room, setRoom] = useState(noRoom);
  const save = () => onAnswer({ structId: room.structId, deviceName: name.trim() || device.name });
  return (
    <Sheet position="centre" name={device.name} closeOnBackdrop={false}>
      <View style={styles.body}>
        <View style={styles.row}>
          <NearbyDevice name={device.name} serial={device.sn} icon={device.iconType} />
          <RowButton filled quiet label={t('positioning')} onPress={() => identify(device.sn)} />
        </View>
        <ClearableInput placeholder={t('enter_device_name')} value={name} onChangeText={setName} boxStyle={styles.field} />
        <Press style={[styles.field, styles.row]} onPress={async () => setRoom((await askRoom(room, true)) ?? room)}>
          <Text style={styles.label}>{t('room')}</Text>
          <Text numberOfLines={1} style={styles.room}>
            {room.structName || t('未分配')}
          </Text>
          <AppIcon name="common_next" size={size(32)} color={theme.listTextRightIcon} />
        </Press>
        <View style={styles.buttons}>
          <Button kind="quiet" label={t('跳过')} style={styles.button} onPress={onAnswer} />
          <Button label={t('save')} style={styles.button} onPress={save} />
        </View>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  body: { minHeight: size(520), gap: size(20), paddingTop: size(16), paddingBottom: size(40), paddingHorizontal: size(40) },
  row: { flexDirection: 'row', alignItems: 'center', gap: size(8) },
  field: { minHeight: size(88), paddingHorizontal: size(24), borderRadius: size(20), backgroundColor: theme.dialogInputBg },
  label: { fontSize: size(28), color: theme.listTextMain },
  room: { flex: 1, textAlign: 'right', fontSize: size(28), color: theme.listTextRight },
  buttons: { marginTop: 'auto', paddingTop: size(20), flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: size(220), paddingHorizontal: size(12) },
}));
