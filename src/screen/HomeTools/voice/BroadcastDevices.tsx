import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Float } from '#/common/ask/Float';
import { Floating } from '#/common/ask/Floating';
import { Press } from '#/common/button/Press';
import { toggled } from '#/common/input/toggled';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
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
    <Floating onClose={onClose}>
      <Float style={[styles.layer, { marginBottom: bottom }]}>
        <Pressable aria-label={t('close_sheet')} style={StyleSheet.absoluteFill} onPress={onClose} />
        <View role="dialog" aria-label={t('home_broadcast')} style={styles.box}>
          <View style={styles.head}>
            <Row name={t('all_device')} ticked={all} onPress={() => onChange(all ? [] : devices.map(({ deviceId }) => deviceId))} />
          </View>
          <ScrollView>
            {devices.map(({ deviceId, desc, title }) => (
              <Row
                key={deviceId}
                name={desc}
                below={title}
                ticked={chosen.includes(deviceId)}
                onPress={() => onChange(toggled(chosen, deviceId))}
              />
            ))}
          </ScrollView>
        </View>
      </Float>
    </Floating>
  );
}

function Row({ name, below, ticked, onPress }: { name?: string; below?: string; ticked: boolean; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Press role="checkbox" aria-checked={ticked} style={styles.row} onPress={onPress}>
      <View style={styles.words}>
        {name ? (
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        ) : null}
        {below ? (
          <Text numberOfLines={1} style={styles.below}>
            {below}
          </Text>
        ) : null}
      </View>
      <Tick on={ticked} />
    </Press>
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
  row: { height: size(100), paddingHorizontal: size(30), flexDirection: 'row', alignItems: 'center', gap: size(30) },
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), color: theme.textDefault },
  below: { fontSize: size(24), color: theme.listTextSub },
}));
