import type { Sound } from './sound';

const VOLUME = 0.4;
const LOAD_TIMEOUT_MS = 15_000;

export async function loadSound(url: string): Promise<Sound> {
  const audio = Object.assign(new Audio(url), { volume: VOLUME });
  await new Promise((resolve, reject) => {
    const fail = () => reject(new Error('The sound could not be loaded.'));
    audio.onloadedmetadata = resolve;
    audio.onerror = fail;
    setTimeout(fail, LOAD_TIMEOUT_MS);
  });
  return {
    play(onEnd) {
      audio.onended = onEnd;
      return audio.play();
    },
    pause: () => audio.pause(),
    progress: () => ({ position: audio.currentTime, duration: Number.isFinite(audio.duration) ? audio.duration : 0 }),
    release() {
      audio.removeAttribute('src');
      audio.load();
    },
  };
}
