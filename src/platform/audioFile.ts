import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { bridge } from './bridges';

export type AudioFile = { fileName?: string; fileExtension?: string; base64: string };

/** Lets the user choose one audio file. Undefined if they cancel. */
export async function pickAudioFile(): Promise<AudioFile | undefined> {
  const picker = bridge('FilePickerBridge');
  if (picker) return (await picker.pickAudioFile()) ?? undefined;
  const file = (await getDocumentAsync({ type: 'audio/*' })).assets?.[0];
  return file && { fileName: file.name, base64: await new File(file.uri).base64() };
}
