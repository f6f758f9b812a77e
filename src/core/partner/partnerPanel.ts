import type { DeviceRecord } from '#/service/records';
import { getConfig } from '../request/client';
import { host } from '../host';
import { isPublishedScript, publishedScript } from './openPanel';
import { ServiceApi } from '../request/ServiceApi';

/** It holds the login: never log it. */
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

/** Starts the panel that a partner made for a device, if what was downloaded is what the service publishes. It never rejects. */
export async function openPartnerPanel(device: DeviceRecord, isDark: boolean) {
  const loader = host.bridge('BundleModule');
  if (!loader) return host.toast(host.text('opens_on_phone_only'), 'center');
  const os = host.os === 'ios' ? 'ios' : 'android';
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
    // The tile stays, and can be pressed again. What the loader says may quote the launch data.
  }
}
