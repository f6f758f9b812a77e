import { useState } from 'react';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { checkTrueOrFalse } from '#/core/format/check';
import { useDevice } from '#/core/home/useDevice';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { checkFunCanWrite } from '#/device/funs';
import { isDoorPassword } from '#/device/lock';
import { useText, type TextKey } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { headingRow, type Row } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';

/** A lock's notices, password, remote opening and users. */
export default function GateLockConfigScreen({ params }: { params: ParamsOf<'GateLockConfigScreen'> }) {
  const { deviceId, isDsm } = params;
  const t = useText();
  const device = useDevice(deviceId);
  const source = useLoad((options) => ServiceApi.getGateLockExConfig({ deviceId }, options), [deviceId], { shows: 'locks' });
  const config = source.data ?? {};
  const [revealed, setRevealed] = useState(false);
  const writable = checkFunCanWrite(device, 'status');

  async function editPassword() {
    const password = await askScreen('ModifyParamScreen', {
      title: t('combined_set_open_and_close_password'),
      placeholder: t('please_enter_6digit_password'),
      pwd: true,
      keyboardType: 'numeric',
      required: false,
    });
    if (password === undefined) return;
    if (!isDoorPassword(password)) return toast(t('save_password_failed_tip'), 'center');
    // An empty text deletes the password, and the field starts empty. Only a service that says no surely has none to delete.
    if (!password && config.hasPwd === false) return;
    const question = { title: t('door_open_close_password'), content: t('confirm_delete'), danger: true };
    if (!password && !(await confirm(question))) return;
    await isAccepted(ServiceApi.modifyOpenPassword({ deviceId, password }));
  }

  const switchRow = (title: TextKey, current: unknown, send: (on: boolean) => Promise<unknown>): Row => ({
    kind: 'switch',
    title: t(title),
    current: !!current,
    write: { service: (value) => send(value === 'true') },
  });

  const code = config.canCloudOpen ? config.cloudToken : undefined;
  const rows: Row[] = [
    switchRow('notify', config.notifyStatus, (on) => ServiceApi.updateNotifyStatus({ deviceId, notifyStatus: Number(on) })),
    writable &&
      config.canSetPwd && {
        title: t('door_open_close_password'),
        value: t(config.hasPwd ? 'has_been_set' : 'not_set'),
        onPress: () => void editPassword(),
      },
    writable &&
      config.showCloseSetting &&
      switchRow('can_it_be_locked', config.canClose, (canClose) => ServiceApi.changeGateLockCanCloseSetting({ deviceId, canClose })),
    writable && switchRow('open_door_remotely', config.canCloudOpen, (canOpen) => ServiceApi.changeCloudOpen({ deviceId, canOpen })),
    !!code && { title: t('auth_code'), value: revealed ? code : '•'.repeat(code.length), arrow: false, onPress: () => setRevealed(true) },
  ];
  const users = (config.showUserConfig ? (config.lstUser ?? []) : []).map((user) => (
    <UserRow key={user.userKey} {...user} deviceId={deviceId} deletable={checkTrueOrFalse(isDsm)} />
  ));
  return <SettingRowsPage device={device} source={source} groups={[{ rows }, { rows: [headingRow(t('user_setting')), ...users] }]} />;
}

type UserProps = { deviceId: string; userKey: string; nickName?: string; deletable: boolean };

function UserRow({ deviceId, userKey, nickName = '', deletable }: UserProps) {
  const t = useText();

  async function rename() {
    const hint = t('please_enter_nickname');
    const text = await askScreen('ModifyParamScreen', {
      title: t('modify_nickname'),
      value: nickName,
      placeholder: hint,
      toastMsg: hint,
    });
    if (text !== undefined) await isAccepted(ServiceApi.modifyUserNickName({ deviceId, userKey, nickName: text }));
  }

  async function remove() {
    if (!(await confirm({ title: t('hint'), content: t('confirm_delete'), danger: true }))) return;
    if (await isAccepted(ServiceApi.deleteGateLockUserConfig({ deviceId, userKey }))) toast(t('operation_success'), 'center');
  }

  return (
    <SwipeRow name={nickName} right={deletable ? [{ text: t('delete'), type: 'delete', onPress: () => void remove() }] : []}>
      <ListSettingItem title={nickName} onPress={() => void rename()} />
    </SwipeRow>
  );
}
