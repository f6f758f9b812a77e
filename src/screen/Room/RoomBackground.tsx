import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { ServiceApi } from '#/core/request/ServiceApi';
import { roomBgImgs } from '#/img/backgrounds';
import { useAnswer, useIsAsked } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { BackgroundChooser, type BackgroundOwner } from './shared/BackgroundChooser';

function ownerOf(structId: string, homeId: string | undefined): BackgroundOwner {
  const waiting = { loading: true, homeId };
  return {
    id: structId,
    list: () => ServiceApi.getRoomSelfImgListDTO({ roomId: structId }, { homeId }),
    upload: (picture) => ServiceApi.uploadStructImgBig({ structId, ...picture }, waiting),
    remove: (id) => ServiceApi.delSelfImg({ id }, waiting),
    save: ({ bgIndex = '', bgUrl = '' }, imgPath) =>
      ServiceApi.modifyStructBgImg({ structId, imgIndex: bgIndex, imgPath: imgPath || bgUrl }, waiting),
    refusal: 'room_background_cannot_modify',
  };
}

/** Chooses a background for the room's editor, or changes that of the room. */
export default function RoomBackground({ params: { roomId, homeId, bgIndex, bgUrl } }: { params: ParamsOf<'RoomBackground'> }) {
  const isAsked = useIsAsked();
  const answer = useAnswer<'RoomBackground'>();
  if (!isAsked && !roomId) return <CommonEmptyView />;
  return (
    <BackgroundChooser
      builtIn={roomBgImgs}
      initial={{ bgIndex, bgUrl }}
      owner={roomId ? ownerOf(roomId, homeId) : undefined}
      onPick={isAsked ? (background) => void answer(background) : undefined}
    />
  );
}
