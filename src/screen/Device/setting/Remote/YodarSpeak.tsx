import { useState } from 'react';
import { applyWrites } from '#/core/home/control';
import { sends } from '#/device/remoteKey';
import type { ParamsOf } from '#/navigation/goTo';
import { VoicePage, type Line } from '#/screen/HomeTools/shared/VoicePage';

/** Speaks to one device, which interprets the words itself. */
export default function YodarSpeak({ params: { deviceId } }: { params: ParamsOf<'YodarSpeak'> }) {
  const [lines, setLines] = useState<Line[]>([]);

  function send(msg: string) {
    setLines((earlier) => [...earlier, { by: 'home', msg }]);
    applyWrites(deviceId, sends('voice_event', msg));
  }
  return <VoicePage lines={lines} examples={['play_movie_lord_of_the_rings']} onUtterance={({ msg }) => send(msg)} />;
}
