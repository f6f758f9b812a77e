import type { AudioFile } from './audioFile';
import { base64Of } from './base64.web';

export async function pickAudioFile(): Promise<AudioFile | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'audio/*' });
  await new Promise((resolve) => {
    for (const event of ['change', 'cancel']) input.addEventListener(event, resolve);
    input.click();
  });
  const file = input.files?.[0];
  return file && { fileName: file.name, base64: await base64Of(file) };
}
