import { useEffect, useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import { loadSound, type Sound } from '#/platform/sound';

type State = { url: string; sound?: Sound; isError?: boolean; playing?: boolean; position?: number; duration?: number };

/** Plays the sound at an address, and releases it when the address changes or the screen closes. */
export function useClipPlayer(url = '') {
  const [last, setState] = useState<State>({ url });
  const { sound, isError = false, playing = false, position = 0, duration = 0 }: State = last.url === url ? last : { url };
  const setPlaying = (on: boolean) => setState((state) => ({ ...state, playing: on }));

  useEffect(() => {
    if (!url) return;
    let wanted = true;
    const loading = loadSound(url).then(
      (loaded) => {
        if (wanted) setState({ url, sound: loaded, ...loaded?.progress() });
        return loaded;
      },
      () => {
        if (wanted) setState({ url, isError: true });
        if (wanted) toast(textNow('cannot_parse_audio_resource'));
        return undefined;
      },
    );
    return () => {
      wanted = false;
      void loading.then((loaded) => loaded?.release());
    };
  }, [url]);

  useEffect(() => {
    if (!sound) return;
    const timer = setInterval(() => setState((state) => ({ ...state, ...sound.progress() })), 1000);
    return () => clearInterval(timer);
  }, [sound]);

  function pause() {
    sound?.pause();
    setPlaying(false);
  }

  function togglePlay() {
    if (playing || !sound) return pause();
    setPlaying(true);
    sound.play(() => setPlaying(false)).catch(() => setPlaying(false));
  }

  return { isReady: !!sound, isError, playing, duration, share: duration ? position / duration : 0, togglePlay, pause };
}
