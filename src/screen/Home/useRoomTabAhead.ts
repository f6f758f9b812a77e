import { useEffect } from 'react';
import { getRoomListFromCache } from '#/core/home/rooms';
import { pictureOf } from '#/img/picture';
import { useNextScreen } from '#/navigation/useNextScreen';
import { fetchPicture } from '#/platform/fetchPicture';
import { roomPicture } from '#/screen/Room/shared/roomPicture';
import { getScheme } from '#/theme/scheme';

/** By then the home's rooms are known, and its tiles are drawn. */
const REST_MS = 2000;
/** As many as a phone shows at once. */
const ROOMS = 5;

/** Fetches the Room tab's code and its first pictures, so that it opens in one step. */
export function useRoomTabAhead() {
  useNextScreen('Room');
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const room of getRoomListFromCache()[0]?.rooms.slice(0, ROOMS) ?? []) {
        const { uri, name } = roomPicture({ ...room, bgUrl: room.smallBgUrl || room.bgUrl });
        fetchPicture(uri ? { uri } : pictureOf(name, getScheme()));
      }
    }, REST_MS);
    return () => clearTimeout(timer);
  }, []);
}
