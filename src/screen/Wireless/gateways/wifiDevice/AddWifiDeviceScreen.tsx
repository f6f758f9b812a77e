import { useState } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { removeVQPrefix } from '#/core/bluetooth/BLEUtil';
import { sendForHome } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { wireless } from '#/service/wireless';
import { NearbyCard, NearbyDevice } from '../../shared/NearbyDevice';
import { sendWifi } from '../../shared/procedure/sendWifi';
import { SearchView } from '../../shared/SearchView';
import { StepPage } from '../../shared/StepPage';
import { useWifiForm } from '../../shared/wifi/useWifiForm';
import { WifiFields } from '../../shared/wifi/WifiFields';

const START = '1';
const STOP = '0';

/** Tells a device the home's Wi-Fi, and then has a gateway look for it. */
export default function AddWifiDeviceScreen({ params }: { params: ParamsOf<'AddWifiDeviceScreen'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const wifi = useWifiForm();
  const [search, setSearch] = useState<{ id?: string }>();

  const { hostId = '', deviceDetail } = params;
  const sn = removeVQPrefix(params.sn || deviceDetail?.uuid || '');
  const name = params.deviceName || deviceDetail?.name || sn;

  async function setUp() {
    if (!sn) return toast(t('未找到该设备'));
    const access = wifi.checked();
    if (!access || !(await sendWifi(params.bleName || sn, access, 'dsm_wifi_config', '下一步'))) return;
    const started = await ServiceApi.searchDevicesBySn({ sn, parentId: hostId, searchStatus: START }, { loading: true }).catch(() => null);
    if (started === null) toast(t('request_error_tip'));
    else setSearch({ id: started?.id });
  }

  function finish(hasFound: boolean) {
    const okNavigateTo = 'WirelessDeviceListScreen';
    if (hasFound) goTo('AddBLEDeviceScreen', { sn, fromPage: 'add', deviceName: name, okNavigateTo });
    else goTo(okNavigateTo);
  }

  if (search)
    return (
      <SearchView
        commandId={search.id}
        stop={(homeId) => sendForHome(homeId, wireless.searchDevicesBySn, { sn, parentId: hostId, searchStatus: STOP })}
        hint="keep_device_and_gateway_online"
        onEnd={finish}
      />
    );
  return (
    <StepPage
      headerTitle={t('dsm_wifi_config')}
      title={t('connectWifi')}
      text={t('enterWifiNameAndPassword')}
      next={{ label: t('下一步'), onPress: () => oneAtATime(setUp) }}
    >
      <NearbyCard style={{ marginHorizontal: 0 }}>
        <NearbyDevice name={name} serial={sn} icon={params.iconType || deviceDetail?.iconIndex} />
      </NearbyCard>
      <WifiFields form={wifi} />
    </StepPage>
  );
}
