import { afterEach, expect, test, vi } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';

const loader = vi.hoisted(() => {
  const spy = () => vi.fn<(...given: unknown[]) => unknown>();
  return { download: spy(), start: spy(), navigateBack: spy() };
});
vi.mock('./native', () => ({ BundleModule: { getInstance: () => loader } }));

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetAllMocks();
});

const sha256 = 'a'.repeat(64);
const url = 'https://panels.example/fire';
const openPanelRuleUnits = [{ ruleJson: '' }, { ruleJson: '{}' }];
const fire = { uuid: '7', name: 'Fire', openPanelId: 'fire', rnBundleAndroidUrl: url, openPanelRuleUnits };
const login = { openPanelRuleUnitsJson: '[{"ruleJson":"{}"}]', headers: expect.stringContaining('"token":"login"') };

async function start(published: object, downloaded: object = {}) {
  vi.stubGlobal('fetch', async (address: string) => Response.json({ code: '200', obj: address.includes('Preview') ? '9' : published }));
  const phone = await startPhone({ url: 'https://service.example', load: () => import('./openPanel') });
  await phone.setToken('login');
  phone.setHomeId('home', true);
  loader.navigateBack.mockClear();
  loader.start.mockResolvedValue(undefined);
  loader.download.mockResolvedValue({ url, sha256, file: 'fire.js', ...downloaded });
  return phone;
}

test('a panel starts with its device, its rules and the login, and closes with the sign-out', async () => {
  const phone = await start({ sha256Android: sha256 });
  await phone.openPartnerPanel(fire, true);
  const launch = { deviceId: '7', deviceName: 'Fire', isDark: true, platform: 0, ...login };
  expect(loader.start.mock.calls).toEqual([['fire', 'index.android.bundle', 'fire.js', launch]]);
  await phone.signOut();
  expect(loader.navigateBack).toHaveBeenCalledOnce();
});

test('a preview starts with the device and the rules that the service names', async () => {
  const phone = await start({ sha256Android: sha256, rnBundleUrlAndroid: url, openPanelRuleUnits });
  const panel = { panelId: 'fire', panelName: 'Fire' };
  await phone.previewPartnerPanel(panel, 'system');
  expect(loader.start.mock.lastCall?.[3]).toEqual({ deviceId: '9', ...panel, isPreview: true, theme: 'system', ...login });
});

test.each([
  ['has no published digest', {}, url, {}],
  ['lies at an open address', { sha256Android: sha256 }, 'http://panels.example/fire', {}],
  ['was changed on its way', { sha256Android: sha256 }, url, { sha256: 'b'.repeat(64) }],
])('a panel that %s never starts', async (_, published, rnBundleAndroidUrl, downloaded) => {
  const phone = await start(published, downloaded);
  await phone.openPartnerPanel({ ...fire, rnBundleAndroidUrl }, true);
  expect([loader.start.mock.calls, phone.screen.toasts]).toEqual([[], [{ text: 'operation_failed', position: 'center' }]]);
});

test.each(['download', 'start'] as const)('the user is told when the %s fails', async (step) => {
  const phone = await start({ sha256Android: sha256 });
  loader[step].mockRejectedValue(new Error('No space left'));
  await phone.openPartnerPanel(fire, true);
  expect(phone.screen.toasts).toEqual([{ text: 'operation_failed', position: 'center' }]);
});

test('a second tap during the download starts the panel once', async () => {
  const phone = await start({ sha256Android: sha256 });
  await Promise.all([phone.openPartnerPanel(fire, true), phone.openPartnerPanel(fire, true)]);
  expect(loader.start).toHaveBeenCalledOnce();
});

test('a panel that opens while the user signs out is closed again', async () => {
  const phone = await start({ sha256Android: sha256 });
  let isOpen = false;
  loader.navigateBack.mockImplementation(() => (isOpen = false));
  loader.start.mockImplementation(async () => {
    await phone.signOut();
    isOpen = true;
  });
  await phone.openPartnerPanel(fire, true);
  expect(isOpen).toBe(false);
});
