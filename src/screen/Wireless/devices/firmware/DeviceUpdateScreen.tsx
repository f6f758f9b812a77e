import { useEffect, useRef, useState } from 'react';
import { getHomeId } from '#/core/account/session';
import { removeVQPrefix, upgradeDevice } from '#/core/bluetooth/BLEUtil';
import { invalidate } from '#/core/events/changes';
import { sendForHome } from '#/core/request/call';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { keepAwake } from '#/platform/keepAwake';
import { wireless } from '#/service/wireless';
import { ScanSpinner } from '../../shared/ScanSpinner';
import { useScanning } from '../../shared/useBleScan';
import { UpgradeProgress, type UpgradeResult } from './UpgradeProgress';

/** From when the restarted device is on the air until it takes a link. */
const SETTLING_MS = 3000;

/** Looks for a device and gives it new firmware over Bluetooth. Once begun, that goes on without the screen. */
export default function DeviceUpdateScreen({ params }: { params: ParamsOf<'WirelessUpdateScreen'> }) {
  const t = useText();
  const { deviceId, sn, versionInfo, oldVer } = params;
  const [progress, setProgress] = useState({ percent: 0, text: t('searching_device') });
  const [result, setResult] = useState<UpgradeResult>();
  const isFound = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  // The upgrade may outlast a switch to another home.
  const [homeId] = useState(getHomeId);

  useScanning(progress.percent > 0, ({ name }) => {
    if (!sn || isFound.current || removeVQPrefix(name) !== sn) return;
    isFound.current = true;
    setProgress({ percent: 1, text: t('device_found_connecting') });
    timer.current = setTimeout(() => void upgrade(name), SETTLING_MS);
  });

  async function upgrade(name: string) {
    const report = (percent: number, text: string) => setProgress({ percent, text });
    const { status } = await keepAwake(upgradeDevice(oldVer, name, versionInfo?.downUrl ?? '', report));
    if (status) {
      const update = { deviceId, verName: versionInfo?.verName ?? '', result: 1 };
      void sendForHome(homeId, wireless.reportUpdateResult, update).then(() => invalidate('settings'));
    }
    setResult(status ? 'success' : 'failed');
  }

  return (
    <UpgradeProgress
      title={t('firmware_update')}
      number={progress.percent}
      unit="%"
      percent={progress.percent}
      hint={t('please_keep_phone_close_and_bluetooth_on')}
      status={progress.text}
      waiting={progress.percent === 0 ? <ScanSpinner large /> : undefined}
      result={result}
    />
  );
}
