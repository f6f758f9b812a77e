import { useNavigation } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScreenContext } from '#/common/overlay/screens';
import { disConnect } from '#/core/bluetooth/BLEUtil';
import type { ParamsOf } from '#/navigation/goTo';
import { useSignalRefresh } from '../../shared/useBleScan';
import { askNameAndRoom } from './NewDeviceDialog';
import { connecting, lookUpDevice, pairDevices, type PairingDevice, type PairingState } from './pairingRun';

export type PairingItem = PairingDevice & { state: PairingState };

/** Looks the devices up and pairs them, once. There is one run at a time: the batch, or the retry of one device. */
export function usePairing({ deviceSelectList = [], netId, structId }: ParamsOf<'AddWirelessDeviceScreen'>) {
  const navigation = useNavigation();
  const screen = use(ScreenContext);
  const [items, setItems] = useState<PairingItem[]>();
  const [isRunning, setRunning] = useState(false);
  const current = useRef<AbortController>(undefined);
  const isCancelled = useRef(false);

  useSignalRefresh((signals) => setItems((last) => last?.map((item) => ({ ...item, rssi: signals.get(item.bleName) ?? item.rssi }))));

  async function run(devices: readonly PairingDevice[]) {
    if (!netId || current.current) return;
    current.current = new AbortController();
    const { signal } = current.current;
    setRunning(true);
    await pairDevices(devices, {
      netId,
      signal,
      onState: (id, state) => setItems((last) => last?.map((item) => (item.id === id ? { ...item, state } : item))),
      assignmentOf: async (device) => (structId ? { structId, deviceName: device.name } : askNameAndRoom(device, signal, screen)),
    });
    current.current = undefined;
    setRunning(false);
  }

  function cancel() {
    isCancelled.current = true;
    current.current?.abort();
    disConnect();
  }

  const start = useEffectEvent(async (devices: PairingDevice[]) => {
    setItems(devices.map((device, index) => ({ ...device, state: index === 0 ? connecting : { status: 'pending' } })));
    if (!isCancelled.current) await run(devices);
  });
  const lookUp = useEffectEvent(() => Promise.all(deviceSelectList.map(lookUpDevice)));
  const close = useEffectEvent(cancel);
  useEffect(() => {
    void lookUp().then((devices) => start(devices));
    return () => close();
  }, []);
  // A screen unmounts only after it has slid away. Until then the run would take the dropped link for a failure, and try again.
  useEffect(() => navigation.addListener('beforeRemove', () => close()), [navigation]);

  return { items, isRunning, cancel, retry: (device: PairingDevice) => void run([device]) };
}
