// Never run. `tsc` fails here as soon as one of these mistakes compiles.
import { emitMsg } from '#/core/events/bus';
import { askScreen } from '#/navigation/askScreen';
import { invalidate } from '#/core/events/changes';
import { goTo } from '#/navigation/goTo';
import type { Distinct } from '#/navigation/routeTypes';
import type { NoParams, RouteRow, Rows } from '#/navigation/row';
import type { Tables } from './routes';

emitMsg('refresh_weather');
emitMsg('rooms_changed');
// @ts-expect-error No such event.
emitMsg('refresh_wether');
// @ts-expect-error No such topic.
invalidate('room');

goTo('DeviceSetting', { deviceId: 'd1' });
// @ts-expect-error A required parameter is missing.
goTo('DeviceSetting');
// @ts-expect-error No such parameter.
goTo('RoomDetailScreen', { roomId: 'r1', room: {} });
// @ts-expect-error No such route.
goTo('Nowhere');

declare const screen: RouteRow<NoParams>['screen'];

export const rows: Rows<{ Fine: NoParams; Lost: NoParams; Empty: NoParams; Demanding: NoParams }> = {
  Fine: { screen, right: [{ text: 'save', opens: 'Login' }] },
  // @ts-expect-error A header opens a route that doesn't exist.
  Lost: { screen, right: [{ text: 'save', opens: 'Nowhere' }] },
  // @ts-expect-error It has no screen.
  Empty: { title: ['only'] },
  // @ts-expect-error The screen needs a parameter that its route doesn't declare.
  Demanding: { screen: () => import('#/screen/Device/page/DeviceDetail') },
};

export const answering: Rows<{ Picks: NoParams; Edits: NoParams; Linked: NoParams }, { Picks: number; Edits: string; Linked: string }> = {
  Picks: { screen, noLink: true },
  Edits: { screen, noLink: false },
  // @ts-expect-error A link could open a screen that only answers.
  Linked: { screen },
};

export const plain: Rows<{ Calls: { save?: () => void }; Shows: { record: object } }> = {
  // @ts-expect-error After a reload the function is gone.
  Calls: { screen },
  // @ts-expect-error A link has no record to show.
  Shows: { screen },
};

void askScreen('SelectIcon', {}, { accepts: (icon) => icon > 0 });
// @ts-expect-error This screen answers nothing.
void askScreen('DeviceSetting', { deviceId: 'd1' });

declare const fresh: { Fresh: Rows<{ NewScreen: NoParams }> };
declare const second: { Second: Rows<{ Login: NoParams }> };
export const joined = fresh satisfies Distinct<typeof fresh, Tables>;
// @ts-expect-error A second area declares `Login`.
export const clashing = second satisfies Distinct<typeof second, Tables>;
