import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { toggled } from '#/common/input/toggled';
import { FadingLayer } from '#/common/overlay/FadingLayer';
import { Portal } from '#/common/overlay/Portal';
import { useText } from '#/locales/text';
import { TickRow } from '#/screen/Pick/records/TickRow';
import type { VoiceNotifyDevice } from '#/service/voice';
import { makeStyles } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { colors } from '../colors';

type Props = { devices: readonly VoiceNotifyDevice[]; chosen: readonly string[]; onChange: (ids: string[]) => void; onClose: () => void };

/** Chooses the devices that play a broadcast. */
export function BroadcastDevices({ devices, chosen, onChange, onClose }: Props) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useScreenScale();
  const all = chosen.length === devices.length;
  return (
    <Portal onClose={onClose}>
      <FadingLayer style={[styles.layer, { marginBottom: bottom }]}>
        <Pressable aria-label={t('close_sheet')} style={StyleSheet.absoluteFill} onPress={onClose} />
        <View role="dialog" aria-label={t('home_broadcast')} style={styles.box}>
          <View style={styles.head}>
            <TickRow
              name={t('all_device')}
              on={all}
              style={styles.row}
              onPress={() => onChange(all ? [] : devices.map(({ deviceId }) => deviceId))}
            />
          </View>
          <ScrollView>
            {devices.map(({ deviceId, desc, title }) => (
              <TickRow
                key={deviceId}
                name={desc}
                below={title}
                on={chosen.includes(deviceId)}
                style={styles.row}
                onPress={() => onChange(toggled(chosen, deviceId))}
              />
            ))}
          </ScrollView>
        </View>
      </FadingLayer>
    </Portal>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  layer: { justifyContent: 'flex-end' },
  box: {
    width: size(380),
    height: size(500),
    marginBottom: size(20),
    borderRadius: size(20),
    backgroundColor: theme.broadcastBox,
    boxShadow: theme.cardShadow,
  },
  head: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: theme.broadcastLine },
  row: { height: size(100), paddingHorizontal: size(30) },
}));
