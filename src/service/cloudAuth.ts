import { get, is } from './row';

/** A cloud that the service defines. `authName` names its row, `title` its screen. */
export type OfferedCloud = { type?: string; title?: string; urlPrefix?: string; authName?: string; logoUrl?: string };

export type CloudFlag = `show${'Sonos' | 'Orvibo' | 'Ys' | 'Aqara' | 'TuYa' | 'Akuvox' | 'Yhj' | 'Tesla'}`;

/** The clouds that the user may link. */
export type CloudAuthEntry = Partial<Record<CloudFlag, boolean>> & { authList?: OfferedCloud[] };

export const cloudAuth = {
  getCloudAuthListDTO: get('/cloudAuth/getCloudAuthListDTO', '', { result: 'plain', answer: is<CloudAuthEntry> }),
};
