import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { formatTime } from '#/core/format/time';
import { useText } from '#/locales/text';
import { keyframes, MotionView } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { uploadSound, type Resource } from './resources';
import { useAudioRecorder } from './useAudioRecorder';

type Props = {
  title: string;
  /** It opens over an existing recording, and so shows its heading at once. */
  isCover: boolean;
  getRecordUrl: (recording: Resource) => unknown;
  recordCancel: () => void;
};

const rising = keyframes({ '0%': { opacity: 0, transform: [{ translateY: '100%' }] } }, { duration: 300 });

/** Records a sound at the foot of the clip editor, and uploads it. */
export function RecordPanel({ title, isCover, getRecordUrl, recordCancel }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const oneAtATime = useOneAtATime();
  const { isRecording, seconds, finishData, start, stop, clearData } = useAudioRecorder();
  const [isShown, setShown] = useState(isCover);

  async function toggle() {
    if (isRecording) return stop();
    if (finishData && !(await confirm({ content: t('confirm_override_recording') }))) return;
    if (await start()) setShown(true);
  }

  function cancel() {
    if (isRecording) return toast(t('recording_please_finish'), 'center');
    setShown(false);
    clearData();
    recordCancel();
  }

  async function accept() {
    if (!finishData) return toast(t('please_finish_recording'), 'center');
    const recording = await uploadSound(finishData);
    if (recording) getRecordUrl(recording);
  }

  return (
    <View>
      {isShown ? (
        <MotionView style={[styles.panel, rising]}>
          <View style={styles.heading}>
            <Press hitSlop={size(28)} onPress={cancel}>
              <Text style={styles.cancel}>{t('cancel')}</Text>
            </Press>
            <Text numberOfLines={1} style={styles.title}>
              {title || t('unnamed')}
            </Text>
            <Press hitSlop={size(28)} onPress={() => oneAtATime(accept)}>
              <Text style={styles.ok}>{t('ok1')}</Text>
            </Press>
          </View>
          <Text role="timer" style={styles.time}>
            {formatTime(Math.floor(seconds))}
          </Text>
        </MotionView>
      ) : null}
      <View style={[styles.foot, { paddingBottom: bottom + size(30) }]}>
        <Press aria-label={t(isRecording ? 'stop' : 'MusicFragmentEdit_record')} style={styles.button} onPress={() => oneAtATime(toggle)}>
          <View style={[styles.core, isRecording && styles.square]} />
        </Press>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  panel: { height: size(250), borderTopLeftRadius: size(45), borderTopRightRadius: size(45), backgroundColor: theme.dialogBoxBg },
  heading: { height: size(110), paddingHorizontal: size(40), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  cancel: { fontSize: size(30), color: theme.listTextSub },
  title: { maxWidth: size(400), fontSize: size(30), fontWeight: '500', color: theme.listTextMain },
  ok: { fontSize: size(30), color: theme.musicTabSelectText },
  time: { marginTop: size(40), textAlign: 'center', fontSize: size(48), fontVariant: ['tabular-nums'], color: theme.listTextMain },
  foot: { paddingTop: size(30), alignItems: 'center', backgroundColor: theme.dialogBoxBg },
  button: {
    width: size(100),
    height: size(100),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(50),
    borderWidth: size(4),
    borderColor: theme.logo,
  },
  core: { width: size(80), height: size(80), borderRadius: size(40), backgroundColor: theme.logo },
  square: { width: size(36), height: size(36), borderRadius: size(10) },
}));
