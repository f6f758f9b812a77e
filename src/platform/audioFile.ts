import { bridge } from './bridges';

export type AudioFile = { fileName?: string; fileExtension?: string; base64: string };

/** Lets the user choose one audio file. Undefined if they cancel. */
export async function pickAudioFile(): Promise<AudioFile | undefined> {
  const picker = bridge('FilePickerBridge');
  if (!picker) throw new Error('FilePickerBridge is not available');
  return (await picker.pickAudioFile()) ?? undefined;
}
