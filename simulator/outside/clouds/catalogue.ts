import type { PageType } from '#/device/kinds';

export type OutsideDevice = {
  uuid: string;
  name: string;
  kind: PageType;
  /** 1, 0, or -1 for unknown. */
  online: number;
  /** The `uuid` of its hub. */
  parent?: string;
  isHub?: boolean;
  /** The types that it can be registered as, by id, and the one that was chosen. */
  types?: Record<string, { name: string; kind: PageType }>;
  typeId?: string;
  code?: string;
  /** The device of the home that it was registered as. */
  homeDeviceId?: string;
};

/** By path prefix: the name of each cloud, and of the device that is registered from the start. */
export const catalogue = new Map<string, { name: string; registered: [name: string, kind: PageType] }>([
  ['sonos', { name: 'SONOS', registered: ['Bookshelf speaker', 'sonos'] }],
  ['ys', { name: 'EZVIZ', registered: ['Drive camera', 'yscamera'] }],
  ['orvibo', { name: 'ORVIBO', registered: ['Kettle plug', 'defaultplug'] }],
  ['aqara', { name: 'Aqara', registered: ['Night light', 'defaultlight'] }],
  ['akuvox', { name: 'Akuvox', registered: ['Gate station', 'akuvoxout'] }],
  ['yhj', { name: 'EVECCA', registered: ['Roof window', 'yhj_win'] }],
  ['tesla', { name: 'Tesla', registered: ['Family car', 'tesla'] }],
  ['thinkhome', { name: 'ThinkHome', registered: ['Stair light', 'defaultlight'] }],
  ['kavra', { name: 'Kavra', registered: ['Tower fan', 'kavra_fan'] }],
  ['lumen', { name: 'Lumen', registered: ['Shelf light', 'defaultlight'] }],
]);

export const HUB_KIND: PageType = 'hyper_host';

/** The `uuid` of the device that is registered from the start. */
export const REGISTERED = 'registered';

/** What an account holds at any of the clouds. */
export const devicesAt = ([name, kind]: [string, PageType]): OutsideDevice[] => [
  { uuid: REGISTERED, name, kind, online: 1 },
  kind === 'yscamera'
    ? { uuid: 'camera', name: 'Garden camera', kind, online: 1 }
    : { uuid: 'lamp', name: 'Paper lamp', kind: 'defaultlight', online: 1 },
  { uuid: 'hub', name: 'Hub', kind: HUB_KIND, online: 1, isHub: true },
  { uuid: 'hub-plug', name: 'Hub plug', kind: 'defaultplug', online: 0, parent: 'hub' },
  { uuid: 'inner-hub', name: 'Attic hub', kind: HUB_KIND, online: 1, parent: 'hub', isHub: true },
  { uuid: 'inner-lamp', name: 'Attic lamp', kind: 'defaultlight', online: 1, parent: 'inner-hub' },
  {
    uuid: 'relay',
    name: 'Smart relay',
    kind: 'defaultplug',
    online: -1,
    code: '4711',
    types: {
      1: { name: 'Light', kind: 'defaultlight' },
      2: { name: 'Light', kind: 'templight' },
      3: { name: 'Plug', kind: 'defaultplug' },
    },
  },
];
