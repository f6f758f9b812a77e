import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { toast } from '#/common/overlay/toast';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { useText, type TextKey } from '#/locales/text';
import { makeStyles, useTheme, type ColorName } from '#/theme/theme';
import { colors } from './colors';
import { usePageDevice } from '../../page/context';

type Action = readonly [glyph: GlyphName, color: ColorName<typeof colors>, label: TextKey];

const turn: Action = ['camera_ptz', 'turn', 'PTZ'];
const talk: Action = ['camera_voice', 'talk', 'intercom'];
const cameraRows: Action[][] = [
  [turn, talk],
  [
    ['camera_screenshot', 'screenshot', 'screenshot'],
    ['camera_videorecord', 'record', 'video1'],
  ],
];
const doorRows: Action[][] = [[turn, ['camera_opendoor', 'openDoor', 'open1'], talk]];

/** Cameras and intercoms have pages of the phone's own. This one only shows what those look like. */
export default function CameraDemo() {
  const styles = useStyles();
  const t = useText();
  const pageType = usePageDevice().pageType ?? '';
  return (
    <Press activeOpacity={1} style={styles.page} onPress={() => toast(t('demo_tip'), 'center')}>
      {['yscamera', 'ysdooraccess', 'ysdooraccessg'].includes(pageType) ? (
        <Watching rows={pageType === 'yscamera' ? cameraRows : doorRows} />
      ) : (
        <Calling atTheDoor={pageType === 'akuvoxout'} />
      )}
    </Press>
  );
}

function Watching({ rows }: { rows: Action[][] }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  return (
    <>
      <CommonImage name="panel/camera/topImg" fit="cover" style={styles.view} />
      <View style={styles.playback}>
        <AppIcon name="camera_playback" size={size(60)} color={theme.iconDefaultColor} />
        <Text style={styles.caption}>{t('playback')}</Text>
      </View>
      <View style={[styles.actions, rows.length === 1 && styles.lower]}>
        {rows.map((row, index) => (
          <View key={index} style={styles.row}>
            {row.map(([glyph, color, label]) => (
              <View key={label} style={styles.action}>
                <AppIcon name={glyph} size={size(120)} color={theme[color]} />
                <Text style={styles.label}>{t(label)}</Text>
              </View>
            ))}
          </View>
        ))}
      </View>
    </>
  );
}

function Calling({ atTheDoor }: { atTheDoor: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <>
      <View style={[styles.caller, !atTheDoor && styles.indoors]}>
        {atTheDoor ? <CommonImage name="panel/camera/topImg2" fills style={styles.visitor} /> : null}
        <AppIcon name="camera_callvoice" size={size(60)} color={theme.white} />
      </View>
      <View style={styles.answers}>
        <View style={styles.action}>
          <CommonImage name="panel/camera/phonecancel" style={styles.answer} />
          <Text style={styles.label}>{t('hang_up')}</Text>
        </View>
        {atTheDoor ? (
          <View style={styles.action}>
            <CommonImage name="panel/camera/openlock" style={styles.answer} />
            <Text style={styles.label}>{t('unlock1')}</Text>
          </View>
        ) : null}
      </View>
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, width: '100%', maxWidth: size(750), alignSelf: 'center' },
  view: { width: '100%', height: size(440) },
  playback: { alignSelf: 'flex-end', alignItems: 'center', gap: size(10), marginTop: size(50), marginRight: size(30) },
  caption: { fontSize: size(24), color: theme.listTextSub },
  actions: { marginTop: size(152), gap: size(40) },
  lower: { marginTop: size(352) },
  row: { flexDirection: 'row', justifyContent: 'center', gap: size(20) },
  // Wider than its glyph, so that a long word moves no neighbour.
  action: { width: size(200), alignItems: 'center', gap: size(20) },
  label: { textAlign: 'center', fontSize: size(26), color: theme.listTextSub },
  caller: { height: size(640), paddingTop: size(570), alignItems: 'center' },
  indoors: { backgroundColor: theme.callerView },
  visitor: { opacity: 0.8 },
  answers: { marginTop: 'auto', marginBottom: size(140), flexDirection: 'row', justifyContent: 'center', gap: size(140) },
  answer: { width: size(120), height: size(120) },
}));
