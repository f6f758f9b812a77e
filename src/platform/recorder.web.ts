import { base64Of } from './base64.web';
import type { RecorderEvents } from './recorder';

const PROGRESS_MS = 250;

export const askRecorderAccess = async (): Promise<boolean | undefined> => undefined;

export function openRecorder({ onProgress, onFinished }: RecorderEvents) {
  let recorder: MediaRecorder | undefined;

  async function start() {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    const parts: Blob[] = [];
    const startedAt = Date.now();
    recorder = new MediaRecorder(stream);
    recorder.ondataavailable = ({ data }) => {
      parts.push(data);
      onProgress((Date.now() - startedAt) / 1000);
    };
    recorder.onstop = () => {
      for (const track of stream.getTracks()) track.stop();
      void base64Of(new Blob(parts)).then(onFinished, () => onFinished(''));
    };
    recorder.start(PROGRESS_MS);
  }

  const release = () => recorder?.stop();
  return { start, stop: async () => release(), release };
}
