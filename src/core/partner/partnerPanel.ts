import type { DeviceRecord } from '#/service/records';
import { getConfig } from '../request/client';
import { host } from '../host';
import { isPublishedScript, publishedScript } from './openPanel';
import { ServiceApi } from '../request/ServiceApi';

/** Contains the login token: never log it. */
function launchData({ uuid, name, openPanelRuleUnits }: DeviceRecord, isDark: boolean) {
  const rules = Array.isArray(openPanelRuleUnits) ? openPanelRuleUnits.filter((unit) => unit?.ruleJson) : undefined;
  return {
    deviceId: uuid,
    deviceName: name,
    isDark,
    ...(rules && { openPanelRuleUnitsJson: JSON.stringify(rules) }),
    platform: 0,
    headers: JSON.stringify(getConfig().headers),
  };
}

/** Starts a device's partner panel, if the download matches what the service publishes. Never rejects. */
export async function openPartnerPanel(device: DeviceRecord, isDark: boolean) {
  const loader = host.bridge('BundleModule');
  if (!loader) return host.toast(host.text('opens_on_phone_only'), 'center');
  const { os } = host;
  const panelId = device.openPanelId ?? '';
  try {
    const version = await ServiceApi.getOpenPanelVersionInfo({ body: { panelId, panelName: device.name ?? '' } });
    const script = publishedScript(
      { ...version, rnBundleUrlAndroid: device.rnBundleAndroidUrl, rnBundleUrlIos: device.rnBundleIosUrl },
      os,
    );
    const download = script && (await loader.download(panelId, script.url));
    if (!script || !download || !isPublishedScript(script, download)) return host.toast(host.text('operation_failed'), 'center');
    await loader.start(panelId, `index.${os}.bundle`, download.file, launchData(device, isDark));
  } catch {
    // The user can press the tile again. The loader's error isn't logged, because it may contain the launch data.
  }
}
