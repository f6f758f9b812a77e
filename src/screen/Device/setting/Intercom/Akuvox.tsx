import { askText } from '#/common/overlay/askText';
import { toast } from '#/common/overlay/toast';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useSettings } from '../context';
import { headingRow } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';

/** An outdoor station: its temporary passwords, and the names of its face entries. */
export default function Akuvox() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad((options) => ServiceApi.getAkuvoxConfigDTO({ deviceId }, options), [deviceId], { retries: true });
  const { showNameConfig, netSwitchList = {} } = config.data ?? {};

  async function rename(key: string, value: string) {
    const question = { title: t('modify_nickname'), value, placeholder: t('please_enter_nickname') };
    const name = await askText({ ...question, required: true });
    if (name === undefined || !(await isAccepted(ServiceApi.updateAkuvoxNetSwitchConfigName({ deviceId, key, name })))) return;
    toast(t('modify_success_tip'), 'center');
    config.reload();
  }

  // JavaScript lists an object's integer keys first, in ascending order.
  const names = Object.entries(netSwitchList).map(([key, name]) => ({
    title: `${t('number')} ${key}：${name}`,
    onPress: adminOnly(() => rename(key, name)),
  }));
  return (
    <SettingRows
      device={device}
      groups={[
        { rows: [{ title: t('临时密码'), onPress: () => goTo('AkuvoxSecret', { deviceId }) }] },
        showNameConfig && { rows: [headingRow(t('combined_face_setting')), ...names] },
      ]}
    />
  );
}
