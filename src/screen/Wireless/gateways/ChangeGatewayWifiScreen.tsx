import { useState } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { checkBleAndOpen } from '../shared/checkBleAndOpen';
import { connectGatewayRadio } from '../shared/procedure/connectGatewayRadio';
import { runProcedure, type StateLook } from '../shared/procedure/runProcedure';
import { done, gatewayRadioStates } from '../shared/procedure/states';
import { StepPage } from '../shared/StepPage';
import { useScanning } from '../shared/useBleScan';
import { useWifiForm, type WifiAccess } from '../shared/wifi/useWifiForm';
import { WifiFields } from '../shared/wifi/WifiFields';

type State = keyof typeof gatewayRadioStates;

const failed = { picture: 'wireless/error_wrap' } as const;

const states: Record<State, StateLook> = {
  ...gatewayRadioStates,
  ConnectError: { ...gatewayRadioStates.ConnectError, ...failed },
  PassCodeError: { ...gatewayRadioStates.PassCodeError, ...failed },
  ConfigWifiError: { ...gatewayRadioStates.ConfigWifiError, ...failed },
  ConfigWifiSucc: { ...gatewayRadioStates.ConfigWifiSucc, ...done },
};

const changeWifi = async (hostId: string, wifi: WifiAccess) =>
  (await checkBleAndOpen()) &&
  runProcedure<State>({
    title: 'dsm_wifi_config',
    height: 640,
    picture: 'wireless/wifi_wrap',
    states,
    first: 'Connecting',
    run: (enter, signal) => connectGatewayRadio(hostId, wifi, enter, signal),
  });

/** Moves a gateway of the home to another Wi-Fi. */
export default function ChangeGatewayWifiScreen({ params: { codeValue } }: { params: ParamsOf<'WirelessQelGatewaySelectWifi'> }) {
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [isReady, setReady] = useState(false);
  const wifi = useWifiForm();
  const headerTitle = t('dsm_wifi_config');
  useScanning();

  async function change() {
    if (!codeValue) return toast(t('gw_get_net_info_failed'));
    const access = wifi.checked();
    if (access && (await changeWifi(codeValue, access))) leave();
  }

  if (!isReady)
    return (
      <StepPage
        headerTitle={headerTitle}
        title={t('connect_bluetooth')}
        text={t('double_tap_logo_to_enable_bluetooth')}
        picture="wireless/qel_gw"
        next={{ label: t('下一步'), onPress: () => setReady(true) }}
      />
    );
  return (
    <StepPage
      headerTitle={headerTitle}
      title={t('connectWifi')}
      text={t('enterWifiNameAndPassword')}
      next={{ label: t('下一步'), onPress: () => oneAtATime(change) }}
    >
      <WifiFields form={wifi} />
    </StepPage>
  );
}
