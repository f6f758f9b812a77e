import type { OpenPanelVersion } from '#/service/panel.types';

export type PublishedScript = { url: string; sha256: string };

/**
 * The only download allowed for a partner's panel: the script that the service publishes for the panel's id, over https.
 * The script runs with the user's login, so a URL from any other source, such as a QR code, is never accepted.
 */
export function publishedScript(version: OpenPanelVersion, os: 'android' | 'ios'): PublishedScript | undefined {
  const [url = '', sha256 = ''] =
    os === 'ios' ? [version.rnBundleUrlIos, version.sha256Ios] : [version.rnBundleUrlAndroid, version.sha256Android];
  return isHttps(url) && /^[\da-f]{64}$/i.test(sha256) ? { url, sha256: sha256.toLowerCase() } : undefined;
}

/** Whether a download may run. `url` is its final URL after redirects, and `sha256` the digest of its bytes. */
export const isPublishedScript = (published: PublishedScript, download: PublishedScript) =>
  isHttps(download.url) && download.sha256.toLowerCase() === published.sha256;

const isHttps = (url: string) => /^https:\/\/[^\s/\\@?#]+(\/\S*)?$/i.test(url);
