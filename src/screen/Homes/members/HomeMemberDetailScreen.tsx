import { DeleteRow } from '#/common/button/DeleteRow';
import { askText } from '#/common/overlay/askText';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useManagedHomeId } from '../requests';
import { useMembers } from './useMembers';

export default function HomeMemberDetailScreen({ params }: { params: ParamsOf<'HomeMemberDetailScreen'> }) {
  const t = useText();
  const leave = useLeave();
  const members = useMembers(useManagedHomeId(params));
  if (!members.data) return <NotLoaded {...members} />;
  const member = members.data.find(({ memberId }) => memberId === String(params.memberId));
  if (!member) return <CommonEmptyView type="common" title={t('no_data')} />;

  const toastSaved = (isSaved: boolean) => isSaved && toast(t('modify_success_tip'));

  const editRemark = async () => {
    const remark = await askText({ title: t('combined_modifyremark'), placeholder: t('please_enter'), value: member.remarkName });
    if (remark !== undefined) toastSaved(await members.setRemark(member, remark));
  };

  const remove = async () => {
    if (!(await systemAlert({ content: t('del_tip'), danger: true })) || !(await members.remove(member))) return;
    toast(t('operation_success'));
    leave();
  };

  return (
    <SettingList
      groups={[
        {
          rows: [
            { title: t('avator'), avatar: { name: 'common/member', uri: member.headImg } },
            { title: t('user_name'), value: member.nickName ?? member.memberName },
            { title: t('phone_number'), value: member.tel },
            { title: t('remark'), value: member.remarkName, onPress: () => void editRemark() },
            !member.admin && {
              title: t('administrator_auth'),
              toggle: { value: member.authLevel === 1, onChange: (isAdmin) => members.setAdmin(member, isAdmin).then(toastSaved) },
            },
            { title: t('combined_join'), value: member.joinDate },
          ],
        },
      ]}
    >
      <DeleteRow label={t('delete')} onPress={remove} />
    </SettingList>
  );
}
