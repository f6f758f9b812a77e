import { DeleteRow } from '#/common/button/DeleteRow';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList, type SettingRow } from '#/common/list/SettingList';
import { logOut } from '#/core/account/member';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { changeName, changePicture, deleteAccount, toggleWeChat } from './accountActions';

export default function PersonInfoScreen() {
  const t = useText();
  // One for each row: WeChat may never answer, and that must not block the others.
  const forWeChat = useOneAtATime();
  const forDeletion = useOneAtATime();
  const forSignOut = useOneAtATime();
  const member = useLoad(() => ServiceApi.getMemberInfo({}, { silent: true }), [], { shows: 'member', retries: true }).data;
  const isBound = member?.wxBind ?? false;

  const shown = (value?: string) => (member ? value || '-' : '');
  const rows: SettingRow[] = [
    { title: t('avator'), avatar: { name: 'common/member', uri: member?.avatarUrl }, onPress: () => void changePicture() },
    { title: t('user_name'), value: shown(member?.nickName), onPress: () => void changeName(member?.nickName) },
    { title: t('phone_number'), value: shown(member?.tel) },
    { title: t('mailbox'), value: shown(member?.email) },
    { title: t('wechat'), value: t(isBound ? 'unbind' : 'bind'), onPress: () => forWeChat(() => toggleWeChat(isBound)) },
    { title: t('change_passwoed'), onPress: () => goTo('ModifyPwd', { type: 3 }) },
    member?.showDel && { title: t('del_member'), value: t('del_member_tip1'), onPress: () => forDeletion(deleteAccount) },
  ];
  return (
    <SettingList groups={[{ rows }]}>
      <DeleteRow label={t('sign_out')} onPress={() => forSignOut(logOut)} />
    </SettingList>
  );
}
