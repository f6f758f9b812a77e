import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkTrueOrFalse } from '#/core/format/check';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { identityRows, keyRows, typeRows, voiceRows } from './commonRows';
import { SettingsContext } from './context';
import { DeleteButton } from './DeleteButton';
import { SettingRowsPage } from './kit/SettingRows';
import { offersLogAndScenes, sectionOf } from './offers';
import { SettingsSectionRegistry } from './registry';
import { SwitchBindings } from './SwitchBindings';
import { useDeviceSettingState } from './useDeviceSettingState';
import { virtualEditors } from './virtualEditor';
import { Wireless } from './Wireless';

export default function DeviceSetting({ params }: { params: ParamsOf<'DeviceSetting'> }) {
  const t = useText();
  if (!params.deviceId) return <CommonEmptyView type="device" title={t('no_device')} />;
  // With the key, no section keeps what it loaded for another device.
  return <Settings key={params.deviceId} deviceId={params.deviceId} showLog={checkTrueOrFalse(params.showLogOnly)} />;
}

function KindSection({ name }: { name: keyof typeof SettingsSectionRegistry }) {
  const Found = SettingsSectionRegistry[name];
  return <Found />;
}

function Settings({ deviceId, showLog }: { deviceId: string; showLog: boolean }) {
  const t = useText();
  const { device, isKnown, config, detail } = useDeviceSettingState(deviceId);
  const { data: configInfo, reload: refresh } = config;

  function retry() {
    detail.reload();
    refresh();
  }

  if (!isKnown) {
    if (detail.loading || detail.failed) return <NotLoaded loading={detail.loading} reload={retry} />;
    return <CommonEmptyView type="device" title={t('no_device')} />;
  }

  const screen = { t, device, info: configInfo ?? {}, failed: !configInfo && config.failed };
  const section = sectionOf(device);
  const edit = virtualEditors.get(device.appDeviceTypeId);
  const log = { title: t('log'), onPress: () => goTo('DeviceLog', { deviceId, isNewPage: true }) };
  return (
    <SettingsContext value={{ device, configInfo, refresh }}>
      <SettingRowsPage
        device={device}
        source={config}
        groups={[
          screen.failed && { rows: [{ title: t('loadFailed'), value: t('重试'), onPress: refresh }] },
          { rows: identityRows(screen) },
          { rows: voiceRows(screen) },
          configInfo?.canBind ? <SwitchBindings key="switch" deviceId={deviceId} /> : null,
          configInfo?.canOneKeyCurtainBind ? <SwitchBindings key="oneKey" deviceId={deviceId} oneKeyCurtain /> : null,
          { rows: keyRows(screen) },
          { rows: typeRows(screen) },
          device.wirelessTag === 1 && <Wireless key="wireless" />,
          section ? <KindSection key="section" name={section} /> : null,
          offersLogAndScenes(device) && { rows: [log, { title: t('scene_list'), onPress: () => goTo('DeviceScene', { deviceId }) }] },
          (showLog || device.pageType === 'sim_bed') && { rows: [log] },
        ]}
      >
        {configInfo?.canDel ? <DeleteButton device={device} configInfo={configInfo} /> : null}
        {edit ? <Button label={t('edit')} onPress={() => edit(deviceId)} /> : null}
      </SettingRowsPage>
    </SettingsContext>
  );
}
