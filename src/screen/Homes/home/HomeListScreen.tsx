import { useEffect, useEffectEvent, useRef } from 'react';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import { showInviteDialog } from '../shared/CommonInviteDialog';
import { HomeList, useHomes } from './HomeList';
import { join, offerInvitations } from './joining';

async function askToJoin(id: string, homeName: string | undefined) {
  if (await showInviteDialog({ tip: textNow('sure_join_family'), homeName: homeName || textNow('family') }))
    await join(ServiceApi.addFamilyMemberById({ id }));
}

export default function HomeListScreen({ params: { inviteId, homeName } }: { params: ParamsOf<'HomeListScreen'> }) {
  const homes = useHomes();

  useEffect(() => {
    if (inviteId) void askToJoin(inviteId, homeName);
  }, [inviteId, homeName]);

  const isLoaded = !!homes.data;
  const hasOffered = useRef(false);
  const offer = useEffectEvent(offerInvitations);
  useEffect(() => {
    if (!isLoaded || hasOffered.current) return;
    hasOffered.current = true;
    offer();
  }, [isLoaded]);

  return <HomeList homes={homes} onOpen={({ homeId }) => push('HomeManageScreen', { homeId })} />;
}
