import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import { CategoryEnum } from '#/service/kinds';

export type CategoryInfo = {
  uuid: string;
  /** `t(nameKey)` is its name, so the catalogue itself knows no language. */
  nameKey: TextKey;
  /** In lists. */
  iconIndex: GlyphName;
  /** On buttons and on cards without a picture. */
  categoryIconIndex: GlyphName;
  /** Its built-in picture. */
  bgIndex: string;
  iconColor: string;
};

type Row = [keyof typeof CategoryEnum, TextKey, GlyphName, GlyphName, string, string];

const rows: Row[] = [
  ['light', 'lighting', 'list_block_light', 'category_light', 'light', '#FFDB0F'],
  ['curtain', 'sunshade', 'list_block_horcurtain', 'category_curtain', 'curtainv', '#8465FB'],
  ['air_con', 'aircon', 'list_block_aircon', 'category_aircon', 'aircon', '#57A1FF'],
  ['floor_heat', 'mode_floorheat', 'list_block_floorheat', 'category_floorheat', 'footheat', '#FD9723'],
  ['fresh_air', 'freshair', 'list_block_freshair', 'category_air', 'freshair', '#56CAFF'],
  ['music', 'backgroud_music', 'list_block_sonos', 'category_music', 'bgmusic', '#F560A5'],
  ['camera', 'monitor', 'list_block_camera', 'list_block_camera', 'monitor', '#39D1FF'],
  ['panel', 'combined_panel_switch', 'list_block_switch1', 'list_block_switch1', 'switch', '#53D8BB'],
  ['movie', 'audiovisual', 'list_block_player', 'list_block_player', 'player', '#7C34F2'],
  ['energy', 'combined_energy_device', 'list_block_energy', 'list_block_energy', 'energy', '#62CB3E'],
  ['security', 'combined_security_system', 'list_block_security', 'list_block_security', 'security', '#34E9C2'],
  ['lock', 'door_lock', 'list_block_lock', 'list_block_lock', 'lock', '#FFDB0F'],
  ['sensor', 'sensor', 'list_block_env', 'list_block_env', 'envsensor', '#5655CE'],
];

/** In the order of the tabs: what a home uses most comes first. */
export const categories: readonly CategoryInfo[] = rows.map(([kind, nameKey, iconIndex, categoryIconIndex, bgIndex, iconColor]) => ({
  uuid: CategoryEnum[kind],
  nameKey,
  iconIndex,
  categoryIconIndex,
  bgIndex,
  iconColor,
}));

/** In the order of filters. */
export const categoriesById = [...categories].sort((a, b) => Number(a.uuid) - Number(b.uuid));

export const getCategoryByCid = (id: string | undefined) => categories.find(({ uuid }) => uuid === id);
