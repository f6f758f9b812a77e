import { sendForHome } from '#/core/request/call';
import { RowKind } from '#/screen/Pick/records/options';
import { card } from '#/service/card';
import type { CardKind } from './config';

export const cardKinds = {
  scene: { title: 'select_scene', search: 'enter_scene_name', rowKind: RowKind.scene, operation: card.cardGetSceneList },
  device: { title: 'select_device', search: 'enter_device_name', rowKind: RowKind.device, operation: card.getDeviceList },
} as const;

/** Rejects with the service's reply, whose message the list shows. */
export async function loadCards(kind: CardKind, homeId: string) {
  const reply = await sendForHome(homeId, cardKinds[kind].operation, { homeId });
  if (reply.code !== '200') throw reply;
  // Only the widget's record says what is ticked.
  return (reply.obj ?? []).map((item) => ({ ...item, selected: false }));
}
