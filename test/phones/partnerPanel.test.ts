import { buildSync } from 'esbuild';
import { expect, test } from 'vitest';
import { digestAt } from '../../simulator/outside/panels';
import { onBothPhones, type App } from './app';

const { outputFiles } = buildSync({
  entryPoints: ['src/partner/sample/index.ts'],
  bundle: true,
  write: false,
  jsx: 'automatic',
  external: ['react', 'react-native', '#/partner/sdk'],
});

let phone: App;
let deviceId: string | undefined;
let close = async () => {};

/** Like React Native, it refuses a call with more arguments than the method has. */
function navigateBack(...given: unknown[]) {
  if (given.length > 0) throw new Error(`Called with ${given.length} arguments (expected argument count: 0).`);
  if (deviceId) void close();
  deviceId = undefined;
}

/** The native host's loader of panels. */
const BundleModule = {
  download: async (_panelId: string, url: string) => ({ url, sha256: digestAt(url), file: 'panel.js' }),
  async start(panelId: string, _entry: string, _file: string, launchData: { deviceId: string }) {
    ({ deviceId } = launchData);
    phone.runScript(outputFiles[0]!.text);
    close = await phone.openWindow(launchData, panelId);
  },
  getBundleDeviceId: () => deviceId,
  navigateBack,
};
const bridges = { BundleModule, NativeModule: { exitDetail: navigateBack } };

onBothPhones(
  (app, os) => {
    test("a partner's panel reads and controls its device, and leaves the app as it was", async () => {
      phone = app;
      const fireplace = app.home.world.homes[0]!.devices.find(({ name }) => name === 'Fireplace')!;
      const openPanel = () => app.openLink(`zqv://widget/device?dId=${fireplace.deviceId}`);
      await openPanel();
      await app.press('button', 'Power');
      await app.see('On');
      await app.press('button', '2');
      await app.see('Flame: 2');
      expect(fireplace.values).toMatchObject({ switch: 'true', flame: '2' });
      await app.press('button', 'Back');
      await app.see('Maple House');

      await app.open('SystemSettingScreen');
      await app.press('button', 'AppearanceFollow phone settings');
      await openPanel();
      await app.see('Flame');
      await (os === 'android' ? app.pressBackKey() : app.press('button', 'Back'));
      await app.see('Light mode');
    });
  },
  { hardware: { bridges } },
);
