import { push } from '#/navigation/goTo';
import type { Place } from './requests';

/** Pages of the library open above each other, so that each way back leads to the page that it came from. */
export const openPlace = (deviceId: string, place: Place) => push('BackAudioBrowser', { deviceId, ...place });
