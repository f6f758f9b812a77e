import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import type { PlaceQuestion } from './rooms/place';

export type { Place } from './rooms/place';

/** Asks where a device stands. Gives nothing when the user went back. */
export async function selectFloorAndRoom(question: PlaceQuestion = {}) {
  const sheet = await import('./rooms/FloorRoomSelectModal').catch(() => toast(textNow('http_error')));
  return sheet ? sheet.askPlace(question) : undefined;
}
