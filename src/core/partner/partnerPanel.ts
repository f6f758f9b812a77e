import type { OpenPanel, OpenPanelVersion } from '#/service/panel.types';
import type { DeviceRecord } from '#/service/records';
import { getConfig } from '../request/client';
import { host } from '../host';
import { isPublishedScript, publishedScript } from './openPanel';
import { ServiceApi } from '../request/ServiceApi';

/** What the service publishes about a panel, and the data that the panel starts with. */
type Launch = { version: OpenPanelVersion; data: object };

function rulesOf(units: unknown) {
  return Array.isArray(units) && { openPanelRuleUnitsJson: JSON.stringify(units.filter((unit) => unit?.ruleJson)) };
}

/** Starts a panel if its download matches what the service publishes. Never rejects. */
async function startPanel(panelId: string, prepare: () => Promise<Launch>) {
  const loader = host.bridge('BundleModule');
  if (!loader) return host.toast(host.text('opens_on_phone_only'), 'center');
  const { os } = host;
  try {
    const { version, data } = await prepare();
    const script = publishedScript(version, os);
    const download = script && (await loader.download(panelId, script.url));
    if (!script || !download || !isPublishedScript(script, download)) return host.toast(host.text('operation_failed'), 'center');
    await loader.start(panelId, `index.${os}.bundle`, download.file, { ...data, headers: JSON.stringify(getConfig().headers) });
  } catch {
    // The user can try again. The loader's error isn't logged, because it may contain the launch data with the login token.
  }
}

export function openPartnerPanel(device: DeviceRecord, isDark: boolean) {
  const { uuid, name, openPanelId: panelId = '' } = device;
  return startPanel(panelId, async () => {
    const version = await ServiceApi.getOpenPanelVersionInfo({ body: { panelId, panelName: name ?? '' } });
    return {
      version: { ...version, rnBundleUrlAndroid: device.rnBundleAndroidUrl, rnBundleUrlIos: device.rnBundleIosUrl },
      data: { deviceId: uuid, deviceName: name, isDark, ...rulesOf(device.openPanelRuleUnits), platform: 0 },
    };
  });
}

/** Starts the panel that a QR code names, with a device that the service provides for previews. */
export function previewPartnerPanel(panel: OpenPanel, theme: 'light' | 'dark' | 'system') {
  const { panelId, panelName } = panel;
  return startPanel(panelId, async () => {
    const deviceId = await ServiceApi.getOpenPanelPreviewDevice({ panelId, panelName });
    const version = (await ServiceApi.getOpenPanelVersionInfo({ body: panel })) ?? {};
    return { version, data: { deviceId, panelId, panelName, isPreview: true, theme, ...rulesOf(version.openPanelRuleUnits ?? []) } };
  });
}
