import { ScrollView, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { DeleteRow } from '#/common/button/DeleteRow';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { sleep } from '#/core/format/check';
import { changeDeviceConfig } from '#/core/home/deviceConfig';
import { adminOnly } from '#/core/home/rights';
import { useDevice } from '#/core/home/useDevice';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { sendForHome } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { unitSizes } from '#/device/kinds';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { push, type ParamsOf } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { DeviceUnit } from '#/screen/Device/tile/DeviceUnit';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { useSight } from '#/screen/Home/shared/useSight';
import { useListedDevices } from '#/screen/Room/shared/useListedDevices';
import { UnitType } from '#/service/main';
import { wireless } from '#/service/wireless';
import { makeStyles } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { CarrierPage } from '../../shared/CarrierPage';
import { runAction } from '../../shared/runAction';
import { SearchView } from '../../shared/SearchView';
import { HeadPicture } from './HeadPicture';

type Props = { params: ParamsOf<'WirelessGroupDetailScreen'> };

const CHILD_TYPE = '8901738148064';
const START = '1';
const STOP = '0';
const COMBINED_CHILD = 7;

// How long the service takes to show what has changed.
const AFTER_ADDING = 5000;
const AFTER_SEARCH = 10_000;
const AFTER_DELETION = 3000;

const searchOf = (parentDeviceId: string, searchStatus: string) => ({ parentDeviceId, deviceTypeId: CHILD_TYPE, searchStatus });

/** The devices that a wireless device carries, or with `searchMode` the search for another. */
export default function GroupDetailScreen({ params }: Props) {
  return params.searchMode === true ? <ChildSearch params={params} /> : <Children params={params} />;
}

function ChildSearch({ params: { deviceId, searchCommandId } }: Props) {
  return (
    <SearchView
      commandId={searchCommandId || undefined}
      stop={(homeId) => sendForHome(homeId, wireless.searchChildDevice, searchOf(deviceId, STOP))}
      hint="keep_gateway_online"
    />
  );
}

function Children({ params: { deviceId, deviceName } }: Props) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const columns = useIsWide() ? 4 : 2;
  const kind = useDevice(deviceId).pageType;
  const load = async (options: LoadOptions) => ServiceApi.wirelessGetChildDevices({ deviceId }, options);
  const { data, loading, reload, reloadSilently, refresh } = useLoad(load, [deviceId]);
  const { sight, onScroll } = useSight(0);
  const devices = useListedDevices(data?.deviceList, () => true, reloadSilently);
  const combined = devices.filter(({ instanceType }) => Number(instanceType) === COMBINED_CHILD);

  /** Under an overlay of its own, which ends with it. */
  async function refreshAfter(ms: number, work?: () => Promise<unknown>) {
    const overlay = Loading.show();
    await work?.();
    await sleep(ms);
    await refresh();
    overlay.close();
  }

  // The search may have found some.
  useOnReturn(reload);

  async function addCombined() {
    if (await askScreen('WirelessDeviceAddCombinationScreen', { deviceId })) await refreshAfter(AFTER_ADDING);
  }

  async function search() {
    const overlay = Loading.show();
    const started = await ServiceApi.searchChildDevice(searchOf(deviceId, START)).catch(() => null);
    overlay.close();
    if (started === null) toast(t('request_error_tip'));
    else push('WirelessGroupDetailScreen', { deviceId, deviceName, searchMode: true, searchCommandId: started?.id ?? '' });
  }

  const searchOverHvac = () => refreshAfter(AFTER_SEARCH, () => changeDeviceConfig(deviceId, { hvac_search_child: 'true' }));

  async function deleteCombined() {
    const question = { title: t('hint'), content: t('confirm_delete_all_combined_devices'), danger: true };
    let hasDeleted = false;
    await runAction({
      question,
      async call() {
        for (const { uuid } of combined) {
          await ServiceApi.delDeviceByHomeDeviceId({ deviceId: uuid });
          hasDeleted = true;
        }
      },
    });
    // Also after a failure, because the devices before it have been deleted.
    if (hasDeleted) await refreshAfter(AFTER_DELETION);
  }

  function body() {
    if (!data) return <NotLoaded loading={loading} reload={reload} />;
    if (devices.length === 0 && kind === 'hvac_gw')
      return <CommonEmptyView type="device" btnText={t('搜索设备')} onPress={adminOnly(() => oneAtATime(searchOverHvac))} />;
    if (devices.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;
    return (
      <ScrollView scrollEventThrottle={50} contentContainerStyle={styles.list} onScroll={onScroll}>
        <HeadPicture answer={data} kind={kind} />
        <OftenUnitLayout
          columns={columns}
          sight={sight}
          measure={() => unitSizes.square}
          dataSource={devices.map((unit) => ({ type: UnitType.device, uuid: unit.uuid, unit }))}
          renderItem={(_, index) => <DeviceUnit isInGroup dataType="device" device={devices[index]!} />}
        />
      </ScrollView>
    );
  }

  return (
    <CarrierPage bottomSafe deviceId={deviceId} deviceName={deviceName}>
      {body()}
      <View style={styles.foot}>
        {kind === 'bed_gw' ? <Button label={t('搜索设备')} onPress={adminOnly(() => oneAtATime(search))} /> : null}
        {data?.showAddCombine ? <Button label={t('添加组合设备')} onPress={() => void addCombined()} /> : null}
        {combined.length > 0 ? (
          <DeleteRow label={t('delete_combined_devices')} onPress={adminOnly(() => oneAtATime(deleteCombined))} />
        ) : null}
      </View>
    </CarrierPage>
  );
}

const useStyles = makeStyles((_, size) => ({ list: { paddingBottom: size(30) }, foot: { gap: size(20), paddingTop: size(12) } }));
