import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { onBothPhones } from './app';

onBothPhones((app, os) => {
  const pageOnScreen = () => app.until('the page', () => app.nativeView(/WebView/));

  test('a page that the system has ended can be loaded again', async () => {
    await app.open('WebViewScreen', { url: 'https://example.com/' });
    const page = await pageOnScreen();
    await app.send(page, os === 'ios' ? 'topContentProcessDidTerminate' : 'topRenderProcessGone', {});
    await app.press('button', 'Refresh');
    expect((await pageOnScreen()).tag).not.toBe(page.tag);
  });

  test.runIf(os === 'android')(
    'a page gets neither the camera, the microphone nor the place, and opens no window outside the app',
    async () => {
      await app.open('WebViewScreen', { url: 'https://example.com/' });
      expect((await pageOnScreen()).props).toMatchObject({ geolocationEnabled: false, setSupportMultipleWindows: false });
      // The library has no setting for these two, so that it is patched.
      const sources = 'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview';
      const answer = /void onPermissionRequest\(.*\{([^}]*)\}/.exec(readFileSync(`${sources}/RNCWebChromeClient.java`, 'utf8'));
      expect(answer?.[1]?.trim()).toBe('request.deny();');
    },
  );
});
