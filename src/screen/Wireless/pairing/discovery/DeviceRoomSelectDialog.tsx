import { useState } from 'react';
import { Text, View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import { makeStyles, useTheme } from '#/theme/theme';
import { askRoom, noRoom, type RoomChoice } from '../../shared/askRoom';

/** Gives the one room for all devices, or `noRoom` if each is to be identified and placed. Nothing when the user went back. */
export const askAssignment = () => show<RoomChoice>((close) => <DeviceRoomSelectDialog okHandler={close} />).answer;

function DeviceRoomSelectDialog({ okHandler }: { okHandler: (room: RoomChoice) => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const [room, setRoom] = useState(noRoom);
  const isOneRoom = room.structId !== '';
  const footer = <PopupFooter okText={t('combined_begin_add')} okPress={() => okHandler(room)} />;
  return (
    <Sheet titled name={t('ble_device_apply')} height={800} footer={footer}>
      <View role="radiogroup" style={styles.options}>
        <Press role="radio" aria-checked={!isOneRoom} style={styles.option} onPress={() => setRoom(noRoom)}>
          <Text style={styles.label}>{t('ble_device_identify_and_room')}</Text>
          <Tick on={!isOneRoom} />
        </Press>
        <Press
          role="radio"
          aria-checked={isOneRoom}
          style={styles.option}
          onPress={async () => setRoom((await askRoom(noRoom, false)) ?? room)}
        >
          <Text style={styles.label}>{t('ble_device_apply_room_first')}</Text>
          <Text numberOfLines={1} style={styles.room}>
            {room.structName}
          </Text>
          <AppIcon name="common_next" size={size(32)} color={theme.listTextRightIcon} />
        </Press>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  options: { gap: size(20), paddingHorizontal: size(30) },
  option: {
    minHeight: size(100),
    paddingHorizontal: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(12),
    borderRadius: size(24),
    backgroundColor: theme.dialogInputBg,
  },
  label: { flex: 1, fontSize: size(28), color: theme.listTextMain },
  room: { maxWidth: '40%', fontSize: size(28), color: theme.listTextRight },
}));
