import { useState } from 'react';
import { useLoad } from '#/core/loading/useLoad';
import { showFailure } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { VoicePage, type Line, type Utterance } from '../shared/VoicePage';
import { BroadcastDevices } from './BroadcastDevices';
import { BroadcastPill } from './BroadcastPill';

const examples = ['light_full_on', 'close_bedroom_curtains', 'turn_on_condition'] as const;

/** The voice assistant: a command for the home, or with the broadcast on, a message for its speakers. */
export default function SpeakScreen() {
  const [lines, setLines] = useState<Line[]>([]);
  const [broadcasts, setBroadcasts] = useState(false);
  const [choosing, setChoosing] = useState(false);
  const [choice, setChoice] = useState<string[]>();
  const devices = useLoad((options) => ServiceApi.getVoiceNotifySelectDeviceList({}, options), [], { retries: true }).data?.devices ?? [];
  const deviceIds = devices.map(({ deviceId }) => deviceId);
  const chosen = choice?.filter((id) => deviceIds.includes(id)) ?? deviceIds;

  const append = (line: Line) => setLines((earlier) => [...earlier, line]);

  async function send(utterance: Utterance) {
    append({ by: 'user', msg: utterance.msg });
    const reply = await ServiceApi.exVoiceMsg({ voiceType: Number(broadcasts), voiceToIds: chosen.join(','), ...utterance });
    if (reply.code !== '200') showFailure(reply, 'center');
    else if (typeof reply.obj === 'string' && reply.obj) append({ by: 'home', msg: reply.obj });
  }

  return (
    <>
      <VoicePage lines={lines} examples={examples} onUtterance={(utterance) => void send(utterance)}>
        <BroadcastPill on={broadcasts} onChange={setBroadcasts} onChoose={() => setChoosing(true)} />
      </VoicePage>
      {choosing ? <BroadcastDevices devices={devices} chosen={chosen} onChange={setChoice} onClose={() => setChoosing(false)} /> : null}
    </>
  );
}
