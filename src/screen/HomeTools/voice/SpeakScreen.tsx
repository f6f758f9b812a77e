import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { useLoad } from '#/core/loading/useLoad';
import { showFailure } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { useDone } from '../useDone';
import { BroadcastDevices } from './BroadcastDevices';
import { BroadcastPill } from './BroadcastPill';
import { Conversation, type Line } from './Conversation';
import type { Utterance } from './recognition';
import { TalkButton } from './TalkButton';
import { useSpeech } from './useSpeech';

/** The voice assistant: a command for the home, or with the broadcast on, a message for its speakers. */
export default function SpeakScreen() {
  const styles = useStyles();
  const t = useText();
  const { size } = useLook();
  const { top } = useScreenScale();
  const close = useDone();
  const [lines, setLines] = useState<Line[]>([]);
  const [broadcasts, setBroadcasts] = useState(false);
  const [choosing, setChoosing] = useState(false);
  const [choice, setChoice] = useState<string[]>();
  const devices = useLoad(() => ServiceApi.getVoiceNotifySelectDeviceList()).data?.devices ?? [];
  const deviceIds = devices.map(({ deviceId }) => deviceId);
  const chosen = choice?.filter((id) => deviceIds.includes(id)) ?? deviceIds;

  const append = (line: Line) => setLines((earlier) => [...earlier, line]);

  async function send(utterance: Utterance) {
    append({ by: 'user', msg: utterance.msg });
    const reply = await ServiceApi.exVoiceMsg({ voiceType: Number(broadcasts), voiceToIds: chosen.join(','), ...utterance });
    if (reply.code !== '200') showFailure(reply, 'center');
    else if (typeof reply.obj === 'string' && reply.obj) append({ by: 'home', msg: reply.obj });
  }

  const speech = useSpeech((utterance) => void send(utterance));

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.head}>
        {/* Where other screens have their back button. */}
        {speech.recording ? null : <Pressable aria-hidden tabIndex={-1} style={styles.back} onPress={close} />}
        <Press aria-label={t('close_sheet')} hitSlop={size(20)} style={styles.close} onPress={close}>
          <CommonImage name="common/close_dark" style={styles.cross} />
        </Press>
      </View>
      <Conversation lines={lines} />
      {speech.recording ? null : <BroadcastPill on={broadcasts} onChange={setBroadcasts} onChoose={() => setChoosing(true)} />}
      <TalkButton speech={speech} />
      {choosing ? <BroadcastDevices devices={devices} chosen={chosen} onChange={setChoice} onClose={() => setChoosing(false)} /> : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1, backgroundColor: theme.background },
  head: { height: size(100), flexDirection: 'row', alignItems: 'center' },
  back: { width: size(150), height: size(100) },
  close: { marginLeft: 'auto', marginRight: size(28) },
  cross: { width: size(60), height: size(60) },
}));
