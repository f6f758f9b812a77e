import { ScrollView } from 'react-native';
import { Button } from '#/common/button/Button';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkTrueOrFalse } from '#/core/format/check';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { DeviceUnit } from '#/screen/Device/tile/DeviceUnit';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { useListedDevices } from '#/screen/Room/shared/useListedDevices';
import { UnitType } from '#/service/main';
import { makeStyles } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';

const ownForms: Partial<Record<string, [type: ParamsOf<'GroupDeviceAddScreen'>['type'], title: TextKey]>> = {
  security_system: ['security', 'add_security_device'],
  virtual_sensor: ['virtualSensor', 'combined_add_virtual_presence_sensor'],
  intercom_group: ['dooraccessg', 'combined_add_combination_visual_intercom'],
};

/** The virtual devices of one kind. */
export default function VirtualDeviceList({ params }: { params: ParamsOf<'VirtualDeviceList'> }) {
  const styles = useStyles();
  const t = useText();
  const columns = useIsWide() ? 4 : 2;
  const { typeId, title: kind = '', canAdd, typeTag } = params;
  const load = async (options: LoadOptions) => ServiceApi.getVirtualDeviceList({ typeId }, options);
  const { data, loading, reload, reloadSilently } = useLoad(load, [typeId], { shows: 'devices' });
  const devices = useListedDevices(data, () => true, reloadSilently);

  function add() {
    const form = ownForms[typeId];
    if (form) return goTo('GroupDeviceAddScreen', { type: form[0], title: t(form[1]) });
    const title = t('add_named', { value1: kind });
    return goTo(Number(typeTag) === 1 ? 'AddGroupDeviceScreen' : 'AddDeviceScreen', { typeId, title });
  }

  const mayAdd = checkTrueOrFalse(canAdd);

  function body() {
    if (!data) return <NotLoaded loading={loading} reload={reload} />;
    if (devices.length === 0) return <CommonEmptyView type="device" title={t('no_data')} onPicture={mayAdd ? add : undefined} />;
    return (
      <ScrollView contentContainerStyle={styles.list}>
        <OftenUnitLayout
          columns={columns}
          dataSource={devices.map((unit) => ({ type: UnitType.device, uuid: unit.uuid, unit }))}
          renderItem={(_, index) => <DeviceUnit device={devices[index]!} />}
        />
      </ScrollView>
    );
  }
  return (
    <BasePage bottomSafe headerTitle={t('combined_device_list')}>
      {body()}
      {mayAdd ? <Button label={t('add')} style={styles.button} onPress={add} /> : null}
    </BasePage>
  );
}

const useStyles = makeStyles((_, size) => ({ list: { paddingVertical: size(20) }, button: { marginVertical: size(18) } }));
