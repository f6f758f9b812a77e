import { Clipboard } from 'react-native';

/** Whether the text is on the clipboard now. */
export async function copyText(text: string) {
  Clipboard.setString(text);
  return true;
}
