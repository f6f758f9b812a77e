import type { DeviceUnitImg } from '#/img/devices';
import type { GlyphName } from '#/img/glyph';
import type { FunKey } from '#/service/funKey';
import { pageTypes } from './pageTypes';

/** In design units. */
export const unitSizes = {
  square: { w: 337, h: 280 },
  wide: { w: 694, h: 220 },
  low: { w: 694, h: 130 },
  camera: { w: 694, h: 420 },
  scene: { w: 337, h: 130 },
} as const;

export type TileBody =
  | 'base'
  | 'light'
  | 'curtain'
  | 'window'
  | 'climate'
  | 'freshAir'
  | 'lock'
  | 'security'
  | 'music'
  | 'video'
  | 'camera'
  | 'doorAccess'
  | 'akuvoxIn'
  | 'akuvoxOut';

/** How a kind looks in lists. */
export type DeviceUnitProps = {
  iconName?: GlyphName;
  /** Glyphs by state, for a kind without `iconName`. */
  trueName?: GlyphName;
  falseName?: GlyphName;
  /** The glyph's colour while the device is on. */
  trueColor?: string;
  /** The glyph's colour whatever the state. */
  defaultColor?: string;
  hideSwitch?: boolean;
  /** The function that tells whether it is on; `switch` unless given. */
  switchName?: FunKey;
  /** On is a number other than 0. */
  isNum?: boolean;
  /** A picture is drawn in place of a glyph: one for all states, or one for each. */
  isImg?: boolean;
  defaultImage?: keyof typeof DeviceUnitImg;
  deviceTrueImg?: keyof typeof DeviceUnitImg;
  deviceFalseImg?: keyof typeof DeviceUnitImg;
  deviceFalseLightImg?: keyof typeof DeviceUnitImg;
};

/**
 * `editIcon`: its icon can be changed. `notMusic`: it is no player, whatever its category. `noSwipe`: a swipe doesn't turn the tabs of its
 * page.
 */
export type KindFlag = 'light' | 'editIcon' | 'notMusic' | 'noSwipe';

type Facts<Panel, Section> = {
  /** The usual one. A device's own `categoryId` decides. */
  category?: string;
  body: TileBody;
  size: keyof typeof unitSizes;
  look: DeviceUnitProps;
  /** What the control tab of its page shows. */
  panel?: Panel;
  /** What fills its page in place of the tabs. */
  wholePage?: string;
  /** Its own section among the settings. */
  settings?: Section;
  statistics?: { funs: readonly FunKey[]; chart: 'line' | 'bar'; units: readonly string[] };
  /** The function that holds the battery's level. */
  battery?: FunKey;
  flags: readonly KindFlag[];
};

export type KindRow = Partial<Facts<string, string>> & { kinds: readonly string[] };

export type PageType = (typeof pageTypes)[number]['kinds'][number];
export type SectionName = Extract<(typeof pageTypes)[number], { settings: string }>['settings'];
export type PanelName = Extract<(typeof pageTypes)[number], { panel: string }>['panel'];

export type Kind = Facts<PanelName, SectionName>;

/** The defaults for what a row leaves out, and for kinds that the table lacks. */
const plain: Kind = {
  body: 'base',
  size: 'square',
  look: { iconName: 'list_block_switch', defaultColor: '#0096FF', hideSwitch: true },
  flags: [],
};

const table = new Map<string, Kind>(
  pageTypes.flatMap(({ kinds, ...row }: Partial<Kind> & Pick<KindRow, 'kinds'>) =>
    kinds.map((name) => [name, { ...plain, ...row }] as const),
  ),
);

export const allPageTypes: readonly PageType[] = pageTypes.flatMap(({ kinds }) => kinds);

export const isPageType = (name: string): name is PageType => table.has(name);

/** The service knows more page types than we do. */
export const kindOf = (pageType: string | null | undefined) => table.get(pageType ?? '') ?? plain;
