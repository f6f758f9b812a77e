import { ScrollView } from 'react-native';
import { Button } from '#/common/button/Button';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import { DeviceUnit } from '#/screen/Device/tile/DeviceUnit';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { useSight } from '#/screen/Home/shared/useSight';
import { useListedDevices } from '#/screen/Room/shared/useListedDevices';
import { UnitType } from '#/service/main';
import { makeStyles } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { useNarrowing } from '../../shared/useNarrowing';

/** The devices that a gateway knows. */
export default function SyncedDevicesScreen({ params: { deviceId } }: { params: ParamsOf<'WirelessQelGatewaySyncList'> }) {
  const styles = useStyles();
  const t = useText();
  const columns = useIsWide() ? 4 : 2;
  const { data, loading, reload, reloadSilently } = useLoad(
    async (options) => (await ServiceApi.getSyncDeviceList({ hostId: deviceId, sync: true }, options)).list ?? [],
    [deviceId],
  );
  const { bar, narrow } = useNarrowing();
  const { sight, onScroll } = useSight(0);
  const devices = narrow(useListedDevices(data, () => true, reloadSilently));

  function body() {
    if (!data) return <NotLoaded loading={loading} reload={reload} />;
    if (devices.length === 0) return <CommonEmptyView type="device" title={t('no_data')} />;
    return (
      <ScrollView keyboardShouldPersistTaps="handled" scrollEventThrottle={50} contentContainerStyle={styles.list} onScroll={onScroll}>
        <OftenUnitLayout
          columns={columns}
          sight={sight}
          dataSource={devices.map((unit) => ({ type: UnitType.device, uuid: unit.uuid, unit }))}
          renderItem={(_, index) => <DeviceUnit device={devices[index]!} />}
        />
      </ScrollView>
    );
  }
  return (
    <BasePage bottomSafe headerTitle={t('synced_devices')}>
      {bar}
      {body()}
      <Button
        label={t('resynchronize')}
        style={styles.button}
        onPress={() => push('WirelessQelGatewayWaitSyncList', { deviceId, again: true })}
      />
    </BasePage>
  );
}

const useStyles = makeStyles((_, size) => ({ list: { paddingBottom: size(20) }, button: { marginVertical: size(18) } }));
