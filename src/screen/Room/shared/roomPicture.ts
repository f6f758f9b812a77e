import { roomBgImgs } from '#/img/backgrounds';
import { pictureMap } from '#/img/pictureMap';

const builtIn = pictureMap(roomBgImgs, roomBgImgs.balcony);

/** The props of a `CommonImage` that shows a room: its uploaded picture, or else the built-in one. */
export const roomPicture = (room: { bgIndex?: string; bgUrl?: string } | undefined) => ({ uri: room?.bgUrl, name: builtIn(room?.bgIndex) });
