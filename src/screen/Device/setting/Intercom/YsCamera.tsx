import { RowButton } from '#/common/button/RowButton';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { askText } from '#/common/overlay/askText';
import { systemAlert } from '#/common/overlay/confirm';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { PtzPreset } from '#/service/ys';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import { useSlowChange } from './useSlowChange';

/** The positions that a camera remembers. */
export default function YsCamera() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad((options) => ServiceApi.getYsCameraExConfig({ deviceId }, options), [deviceId], {
    retries: true,
    shows: 'settings',
  });
  const change = useSlowChange(config.reload);
  const { ptzPresetShow, ptzPresetList = [] } = config.data ?? {};
  if (!ptzPresetShow) return null;

  const add = () => change({ send: () => ServiceApi.addPtzPreset({ deviceId }), otherwise: `${t('add_failed')}！` });

  async function rename({ id, presetName }: PtzPreset) {
    const name = await askText({
      title: t('combined_edit_name'),
      value: presetName,
      placeholder: t('combined_please_enter_name'),
      required: true,
    });
    if (name !== undefined && (await isAccepted(ServiceApi.modifyPtzPresetName({ deviceId, id, name })))) config.reload();
  }

  async function remove({ id }: PtzPreset) {
    if (!(await systemAlert({ content: `${t('sure_delete_preset')}？`, okText: t('ok1'), danger: true }))) return;
    change({ send: () => ServiceApi.clearPtzPreset({ homeDeviceId: deviceId, id }), otherwise: `${t('combined_delete_failed')}！` });
  }

  const rows = [
    { title: t('preset'), children: <RowButton label={t('add')} onPress={adminOnly(add)} /> },
    ...ptzPresetList.map((preset) => {
      const name = preset.presetName ?? '';
      const keys = [
        { text: t('edit'), type: 'primary' as const, onPress: adminOnly(() => rename(preset)) },
        { text: t('delete'), type: 'delete' as const, onPress: adminOnly(() => remove(preset)) },
      ];
      return (
        <SwipeRow key={preset.id} name={name} right={keys}>
          <ListSettingItem title={name} />
        </SwipeRow>
      );
    }),
  ];
  return <SettingRows device={device} groups={[{ rows }]} />;
}
