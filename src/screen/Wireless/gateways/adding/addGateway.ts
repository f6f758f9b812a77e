import { pollUntil } from '#/core/loading/pollUntil';
import { findOutcome } from '#/core/request/findOutcome';
import { ServiceApi } from '#/core/request/ServiceApi';
import { checkBleAndOpen } from '../../shared/checkBleAndOpen';
import { connectGatewayRadio, TRIES } from '../../shared/procedure/connectGatewayRadio';
import { runProcedure, type Enter, type StateLook } from '../../shared/procedure/runProcedure';
import { gatewayRadioStates } from '../../shared/procedure/states';
import type { WifiAccess } from '../../shared/wifi/useWifiForm';

const ONLINE_INTERVAL = 3000;

const states = {
  ...gatewayRadioStates,
  AddHostIng: { text: 'gw_adding' },
  AddHostSucc: { text: 'gw_add_success', picture: 'mark', button: 'gw_config_thread_net', ends: 'well' },
  AddHostLate: { text: 'gw_added_offline', picture: 'mark', button: 'gw_config_thread_net', ends: 'well' },
  AddHostError: { text: 'gw_add_failed', picture: 'mark', ends: 'badly' },
} satisfies Record<string, StateLook>;

type State = keyof typeof states;

/** A gateway on a cable is `ready` when the service reaches it already, so that Bluetooth isn't needed. */
type Access = WifiAccess | 'wired' | 'ready';

async function add(sn: string, access: Access, enter: Enter<State>, signal: AbortSignal) {
  const passcode = access === 'ready' ? '' : await connectGatewayRadio(sn, access === 'wired' ? undefined : access, enter, signal);
  if (passcode === undefined || signal.aborted) return;
  const poll = { every: ONLINE_INTERVAL, tries: TRIES, signal };
  // Adding can take longer than the request may, so the gateway's record decides.
  const ifLost = findOutcome(async () => {
    enter('AddHostIng');
    const request = async () => ServiceApi.getDeviceDetail({ deviceId: sn }, { silent: true, fresh: true });
    return pollUntil({ ...poll, request, until: ({ uuid }) => (uuid ? {} : undefined), onFailure: 'count' });
  });
  const isAdded = await ServiceApi.addHostToHome({ deviceId: sn, passcode }, { ifLost }).then(
    () => true,
    () => false,
  );
  if (signal.aborted) return;
  if (!isAdded) return enter('AddHostError');
  enter('AddHostIng');
  const isOnline = await pollUntil({
    ...poll,
    request: () => ServiceApi.getDeviceDetail({ deviceId: sn }, { loading: false }),
    until: (device) => device.online || undefined,
    onFailure: 'ignore',
  });
  enter(isOnline ? 'AddHostSucc' : 'AddHostLate');
}

/** Brings a gateway into the home, over its cable or into a Wi-Fi. Gives whether it was added; it may come online later. */
export const addGateway = async (sn: string, access: Access) =>
  (typeof access === 'string' || (await checkBleAndOpen())) &&
  runProcedure<State>({
    title: '添加网关',
    height: 732,
    picture: 'wireless/qel_gw',
    side: 380,
    states,
    first: 'Connecting',
    run: (enter, signal) => add(sn, access, enter, signal),
  });
