import type { textNow } from '#/locales/text';
import type { CloudAuthEntry, CloudFlag, OfferedCloud } from '#/service/cloudAuth';
import { isPathSegment } from '#/service/row';

export type CloudScreen = 'generic' | 'cameras' | 'thinkHome' | 'akuvox' | 'evecca';

/** By the service's `type`. A kind without a `prefix` takes the route's. */
const kinds = new Map<unknown, { screen: CloudScreen; prefix?: string }>([
  ['sonos', { screen: 'generic', prefix: 'sonos' }],
  ['orvibo', { screen: 'generic', prefix: 'orvibo' }],
  ['aqara', { screen: 'generic', prefix: 'aqara' }],
  ['tesla', { screen: 'generic', prefix: 'tesla' }],
  ['common', { screen: 'generic' }],
  ['kavra', { screen: 'generic' }],
  ['ys', { screen: 'cameras', prefix: 'ys' }],
  ['thinkhome', { screen: 'thinkHome', prefix: 'thinkhome' }],
  ['akuvox', { screen: 'akuvox', prefix: 'akuvox' }],
  ['yhj', { screen: 'evecca', prefix: 'yhj' }],
]);

/** The screen of a cloud and the first segment of its paths. Undefined for an unknown kind, or a prefix that is not one segment. */
export function cloudOf(route: { type?: unknown; urlPrefix?: unknown }) {
  const kind = kinds.get(route.type);
  const urlPrefix = kind?.prefix ?? route.urlPrefix;
  return kind && isPathSegment(urlPrefix) ? { screen: kind.screen, urlPrefix } : undefined;
}

/** The rows of the list of clouds: the built-in ones that the service allows, then those that it defines. */
export function offeredClouds(entry: CloudAuthEntry, t: typeof textNow): OfferedCloud[] {
  const add = (value1: string) => t('add_named', { value1 });
  const builtIn: [flag: CloudFlag, type: string, authName: string, title: string][] = [
    ['showSonos', 'sonos', 'SONOS', add('SONOS')],
    ['showYs', 'ys', t('ThirdCloudDevice_hkws'), t('combined_add_ezviz')],
    ['showOrvibo', 'orvibo', t('ThirdCloudDevice_orb'), t('combined_add_orvibo')],
    ['showAqara', 'aqara', 'Aqara', add('Aqara')],
    ['showTuYa', 'tuya', t('ThirdCloudDevice_tuya'), t('combined_add_tuya')],
    ['showAkuvox', 'akuvox', 'Akuvox', add('Akuvox')],
    ['showYhj', 'yhj', t('ThirdCloudDevice_yhj'), t('combined_add_evecca')],
    ['showTesla', 'tesla', t('ThirdCloudDevice_tsl'), add('Tesla')],
  ];
  const allowed = builtIn.filter(([flag]) => entry[flag]).map(([, type, authName, title]) => ({ type, authName, title }));
  return [...allowed, ...(entry.authList ?? [])];
}
