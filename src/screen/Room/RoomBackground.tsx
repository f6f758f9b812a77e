import { checkTrueOrFalse } from '#/core/format/check';
import { ServiceApi } from '#/core/request/ServiceApi';
import { roomBgImgs } from '#/img/backgrounds';
import { callBack } from '#/navigation/callBack';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { BackgroundChooser, type Background, type BackgroundOwner } from './shared/BackgroundChooser';

const waiting = { loading: true };

const ownerOf = (structId: string): BackgroundOwner => ({
  id: structId,
  list: () => ServiceApi.getRoomSelfImgListDTO({ roomId: structId }),
  upload: (picture) => ServiceApi.uploadStructImgBig({ structId, ...picture }, waiting),
  remove: (id) => ServiceApi.delSelfImg({ id }, waiting),
  save: ({ bgIndex = '', bgUrl = '' }, imgPath) =>
    ServiceApi.modifyStructBgImg({ structId, imgIndex: bgIndex, imgPath: imgPath || bgUrl }, waiting),
  refusal: 'room_background_cannot_modify',
});

export default function RoomBackground({
  params: { roomId = '', bgIndex, bgUrl, fromAddRoomScreen, change },
}: {
  params: ParamsOf<'RoomBackground'>;
}) {
  const leave = useLeave();
  const forEditor = checkTrueOrFalse(fromAddRoomScreen);

  function handBack(background: Background) {
    // A link can only give a text here.
    callBack(change, background);
    leave();
  }

  return (
    <BackgroundChooser
      builtIn={roomBgImgs}
      initial={{ bgIndex, bgUrl }}
      owner={forEditor && !roomId ? undefined : ownerOf(roomId)}
      onPick={forEditor ? handBack : undefined}
    />
  );
}
