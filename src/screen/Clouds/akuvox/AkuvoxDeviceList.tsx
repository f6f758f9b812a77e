import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingCard } from '#/common/list/SettingList';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { AkuvoxFamilyUser } from '#/service/akuvox';
import { CaptionLink } from '../list/CaptionLink';
import { Caption, CloudPage } from '../list/CloudPage';
import { openRegistration } from '../list/openCloudDevice';
import { useCloudList } from '../list/useCloudList';
import { askBindForm } from './askBindForm';
import { firstGap } from './bindForm';
import { pickMember } from './pickMember';

/** The intercom account's devices, and its family users with the members whom they are bound to. */
export function AkuvoxDeviceList({ urlPrefix }: { urlPrefix: string }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const list = useCloudList(() => ServiceApi.getAkuvoxAuthDTO());
  const { lst, needAuth, canAuth, familyUsers = [], members } = list.data ?? {};
  const ask = (content: string) => systemAlert({ title: t('hint'), content, okText: t('ok1') });

  async function save(request: Promise<unknown>, success: TextKey) {
    const isDone = await isAccepted(request);
    // Also after a failure: only the answer may have been lost.
    list.reload();
    if (isDone) toast(t(success));
  }

  async function bind() {
    const form = await askBindForm(members);
    if (!form) return;
    const gap = firstGap(form);
    if (gap) toast(t(gap));
    else await save(ServiceApi.bindFamilyUser(form), 'add_success');
  }

  async function moveAdmin(id: string) {
    const member = await pickMember(members);
    if (member && (await ask(t('confirm_change_bind', { context: member.name }))))
      await save(ServiceApi.modifyBindMemberId({ id, memberId: member.id }), 'change_bind_success');
  }

  async function unbind(id: string) {
    if (await ask(t('confirm_unbind_members'))) await save(ServiceApi.unBindFamilyUser({ id }), 'combined_unbind_successfully');
  }

  const userRow = ({ familyUserId, familyUserName = '', admin, bindMemberId, bindMemberName = '' }: AkuvoxFamilyUser) => ({
    title: `${familyUserName}${admin ? `(${t('administrators')})` : ''} - ${t('combined_account')}(${bindMemberName})`,
    ...(admin && { value: t('change_bind'), onPress: () => oneAtATime(() => moveAdmin(familyUserId)) }),
    ...(!admin && bindMemberId && { value: t('unbind'), onPress: () => oneAtATime(() => unbind(familyUserId)) }),
  });

  return (
    <CloudPage
      list={list}
      caption={lst?.length === 0 ? null : undefined}
      needAuth={needAuth}
      rows={(lst ?? []).map(({ uuid, name = '', deviceId, structName }) => ({
        title: `${name}(${deviceId || ' '})`,
        value: structName,
        onPress: () => openRegistration(urlPrefix, uuid),
      }))}
      buttons={canAuth ? <Button label={t('reauth')} onPress={() => goTo('ThirdCloudLoginAuthScreen')} /> : null}
    >
      {list.isLoaded && !needAuth ? (
        <Caption text={t('family_member')}>
          <CaptionLink before="dishwasher_additional_function" text={t('add')} onPress={() => oneAtATime(bind)} />
        </Caption>
      ) : null}
      <SettingCard rows={familyUsers.map(userRow)} />
    </CloudPage>
  );
}
