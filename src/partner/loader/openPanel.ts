import { rememberHome, onHomeSwitch } from '#/core/account/session';
import { app } from '#/core/app';
import { setOpenPanel } from '#/core/channel/panel';
import { getConfig } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { OpenPanel, OpenPanelVersion } from '#/service/panel.types';
import type { DeviceRecord } from '#/service/records';
import type { LaunchData } from './launchData';
import { BundleModule, type Loader } from './native';
import { isPublishedScript, publishedScript } from './publishedScript';

// A panel holds the headers of the home and the login that it was started in. Signing out leaves the home too.
onHomeSwitch(() => BundleModule.getInstance()?.navigateBack());

type Launch = { version: OpenPanelVersion; launchData: LaunchData };

const sharedData = (rules: DeviceRecord['openPanelRuleUnits']) => ({
  ...(rules && { openPanelRuleUnitsJson: JSON.stringify(rules.filter((unit) => unit.ruleJson)) }),
  headers: JSON.stringify(getConfig().headers),
});

async function checkedDownload(loader: Loader, panelId: string, version: OpenPanelVersion) {
  const script = publishedScript(version, app.os);
  const download = script && (await loader.download(panelId, script.url).catch(() => undefined));
  return script && download && isPublishedScript(script, download) ? download.file : undefined;
}

const toastFailure = () => app.toast(app.text('operation_failed'), 'center');

/** A download can take longer than a tile ignores a second tap. Only the panel that was asked for last is started. */
let latest = 0;

/** Starts a panel, if the download matches what the service publishes. Never rejects. */
async function open(panel: OpenPanel, prepare: (published: OpenPanelVersion) => Launch | Promise<Launch>) {
  const loader = BundleModule.getInstance();
  if (!loader) return app.toast(app.text('opens_on_phone_only'), 'center');
  const opening = ++latest;
  const isSameHome = rememberHome();
  try {
    const { version, launchData } = await prepare(await ServiceApi.getOpenPanelVersionInfo({ body: panel }));
    const file = await checkedDownload(loader, panel.panelId, version);
    if (opening !== latest || !isSameHome()) return;
    if (!file) return toastFailure();
    setOpenPanel(loader);
    // The loader's error isn't logged, because it may contain the launch data.
    await loader.start(panel.panelId, `index.${app.os}.bundle`, file, launchData).catch(toastFailure);
    // It may have opened too late to be closed with its home.
    if (!isSameHome()) loader.navigateBack();
  } catch {
    // A failed request has shown its own toast.
  }
}

export const openPartnerPanel = (device: DeviceRecord, isDark: boolean) =>
  open({ panelId: device.openPanelId ?? '', panelName: device.name ?? '' }, (published) => ({
    version: { ...published, rnBundleUrlAndroid: device.rnBundleAndroidUrl, rnBundleUrlIos: device.rnBundleIosUrl },
    launchData: { deviceId: device.uuid, deviceName: device.name, isDark, platform: 0, ...sharedData(device.openPanelRuleUnits) },
  }));

/** For a panel's QR code. The service names the device to try it with. */
export const previewPartnerPanel = (scanned: OpenPanel, theme: 'light' | 'dark' | 'system') =>
  open(scanned, async (version) => {
    const { panelId, panelName } = scanned;
    const deviceId = await ServiceApi.getOpenPanelPreviewDevice({ panelId, panelName });
    return { version, launchData: { deviceId, panelId, panelName, isPreview: true, theme, ...sharedData(version.openPanelRuleUnits) } };
  });
