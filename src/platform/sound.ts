import type { AudioPlayer } from 'expo-audio';

export type Sound = {
  /** Rejects if the system refuses. */
  play: (onEnd: () => void) => Promise<void>;
  pause: () => void;
  /** In seconds. The duration is 0 while it is unknown. */
  progress: () => { position: number; duration: number };
  release: () => void;
};

const VOLUME = 0.4;
const LOAD_TIMEOUT_MS = 15_000;

/** The library's `remove` alone lets a sound play on, and hides it from what pauses sounds when the app is left. */
function end(player: AudioPlayer) {
  // Gives the phone's speaker back to whatever played before.
  player.pause();
  player.remove();
  player.release();
}

/** Rejects if the address can't be played. */
export async function loadSound(url: string): Promise<Sound> {
  // The library looks for its native half as soon as it loads.
  const { createAudioPlayer, setAudioModeAsync } = await import('expo-audio');
  // After a recording, iOS would go on playing through the earpiece.
  await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
  const player = createAudioPlayer(url);
  player.volume = VOLUME;
  try {
    await new Promise<void>((resolve, reject) => {
      const fail = () => reject(new Error('The sound could not be loaded.'));
      if (player.isLoaded) resolve();
      player.addListener('playbackStatusUpdate', ({ isLoaded, error }) => (error ? fail() : isLoaded && resolve()));
      setTimeout(fail, LOAD_TIMEOUT_MS);
    });
  } catch (error) {
    end(player);
    throw error;
  }

  let onEnd: (() => void) | undefined;
  player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
    if (!didJustFinish) return;
    // The player stays at the end, and playing again would be silent.
    player.pause();
    void player.seekTo(0);
    onEnd?.();
  });
  return {
    async play(whenOver) {
      onEnd = whenOver;
      player.play();
    },
    pause: () => player.pause(),
    progress: () => ({ position: player.currentTime, duration: player.duration || 0 }),
    release: () => end(player),
  };
}
