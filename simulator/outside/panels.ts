// The one partner's panel that the service publishes.
import { createHash } from 'node:crypto';

export const panelUrl = (panelId: string, os: 'android' | 'ios') => `https://panels.example/${panelId}/index.${os}.bundle`;

/** No script exists, so the digest is that of its address. Another address gives another digest, as another script would. */
export const digestAt = (url: string) => createHash('sha256').update(url).digest('hex');

export const fireplaceTraits = {
  fromOpenPanel: true,
  openPanelId: 'fireplace',
  iconIndex: 'list_block_heater_fire',
  rnBundleAndroidUrl: panelUrl('fireplace', 'android'),
  rnBundleIosUrl: panelUrl('fireplace', 'ios'),
};
