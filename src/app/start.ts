import { changeIsTest } from '#/core/request/client';
import { fetchMember } from '#/core/account/member';
import { getIsTest, getToken, initNativeStorage, loadToken } from '#/core/account/session';
import font from '#/img/font';
import { initLanguage } from '#/locales/language';
import { loadFont } from '#/platform/font';
import { keepLive } from './keepLive';

let glyphs: Promise<void> | undefined;

/** Begins only once, unless it has failed. */
export const loadGlyphs = () =>
  (glyphs ??= loadFont('glyphs', font).catch((error: unknown) => {
    glyphs = undefined;
    console.warn('The glyphs could not be loaded.', error);
  }));

/** What both windows need before they draw. It waits for nothing that the service has to answer. */
export async function startWindow() {
  changeIsTest(getIsTest());
  const looks = Promise.all([initLanguage(), loadGlyphs()]);
  await loadToken();
  initNativeStorage();
  await looks;
  // After the texts: the request names the language.
  if (getToken()) void fetchMember();
  keepLive();
}
