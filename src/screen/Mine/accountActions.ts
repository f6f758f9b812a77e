// What the rows of the account screen do. None of them rejects; a refusal shows the service's message.
import { askText } from '#/common/overlay/askText';
import { systemAlert } from '#/common/overlay/confirm';
import { pickPhoto } from '#/common/overlay/pickPhoto';
import { toast } from '#/common/overlay/toast';
import { logOut } from '#/core/account/member';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, type TextKey } from '#/locales/text';
import { authorizeWeChat, isWeChatInstalled } from '#/platform/wechat';
import type { ReplyEnvelope } from '#/service/row';

const NAME_LIMIT = 20;

const ask = (title: TextKey, content: TextKey) =>
  systemAlert({ title: textNow(title), content: textNow(content), okText: textNow('ok1'), danger: true });

export async function changePicture() {
  const photo = await pickPhoto({ maxSize: 300, quality: 0.8 });
  if (photo) await isAccepted(ServiceApi.uploadHeadImg({ imgData: photo.base64 }));
}

function acceptsName(name: string) {
  const tooLong = name.length > NAME_LIMIT && textNow('name_exceed_tip', { count: NAME_LIMIT });
  const objection = name.trim() ? tooLong : textNow('name_empty_save_fail');
  if (objection) toast(objection, 'center');
  return !objection;
}

export async function changeName(value?: string) {
  const name = await askText({
    title: textNow('modify_nickname'),
    placeholder: textNow('please_enter_nickname'),
    value,
    accepts: acceptsName,
  });
  if (name) await isAccepted(ServiceApi.modifyMemberName({ name }));
}

function report(reply: ReplyEnvelope | undefined, success: TextKey, failure: TextKey) {
  if (reply?.code !== '200') return toast(reply?.msg || textNow(failure));
  toast(textNow(success));
}

export async function toggleWeChat(isBound: boolean) {
  if (isBound && !(await ask('unbind', 'to_unbind_weChat'))) return;
  if (!(await isWeChatInstalled())) return toast(textNow('weChat_not_installed'));
  if (isBound) return report(await ServiceApi.wxUnBind(), 'combined_unbind_successfully', 'combined_unbind_failed');
  const authorization = await authorizeWeChat();
  report(authorization && (await ServiceApi.wxBind(authorization)), 'combined_bind_successfully', 'combined_bind_failed');
}

export async function deleteAccount() {
  if (await ask('del_member', 'del_member_tip')) await ServiceApi.delMember().then(logOut, () => {});
}
