import type { ParamsOf } from '#/navigation/goTo';
import { PlayerPage, useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { clipKinds } from '../shared/clips';
import { ClipSearch } from '../shared/ClipSearch';

export default function MgTvSearch({ params: { deviceId, vodTypeId } }: { params: ParamsOf<'MgTvSearch'> }) {
  return (
    <PlayerPage player={useRoutePlayer(deviceId)}>
      <ClipSearch deviceId={deviceId} vodTypeId={Number(vodTypeId) || clipKinds[0]!.type} />
    </PlayerPage>
  );
}
