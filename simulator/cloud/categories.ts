import { categories } from '#/device/categories';
import { CategoryEnum } from '#/service/kinds';
import { UnitType } from '#/service/main';
import type { CategoryRecord } from '#/service/records';
import type { CategorySettings, Home } from '../world';
import { categoryName } from './categoryNames';
import type { Context } from './context';
import { isFavourite } from './favourites';
import { fileUrl } from './files';

type Button = { name: [english: string, chinese: string]; funNo: string; funVal: string };

const off: Button = { name: ['All off', '全关'], funNo: 'switch', funVal: 'false' };

const buttons: Record<string, Button[]> = {
  [CategoryEnum.air_con]: [off],
  [CategoryEnum.floor_heat]: [off],
  [CategoryEnum.fresh_air]: [off],
  [CategoryEnum.light]: [{ name: ['All on', '全开'], funNo: 'switch', funVal: 'true' }, off],
  [CategoryEnum.curtain]: [
    { name: ['Open all', '全开'], funNo: 'status', funVal: '1' },
    { name: ['Close all', '全关'], funNo: 'status', funVal: '2' },
    { name: ['Stop all', '全停'], funNo: 'status', funVal: '0' },
  ],
};

export const buttonsOf = (categoryId: string) =>
  (buttons[categoryId] ?? []).map((button, index) => ({ ...button, categoryId, btnId: `${categoryId}_${index}` }));

export const settingsOf = (home: Home, categoryId: string): CategorySettings => ((home.categories ??= {})[categoryId] ??= {});

export function categoryRecord(context: Context, uuid: string): CategoryRecord | undefined {
  const { home, say } = context;
  const category = categories.find((each) => each.uuid === uuid);
  if (!category) return undefined;
  const { bgIndex = category.bgIndex, bgFileId } = home.categories?.[uuid] ?? {};
  const bgUrl = fileUrl(context, bgFileId);
  return {
    uuid,
    name: categoryName(context, uuid),
    iconIndex: category.iconIndex,
    bgIndex,
    bgUrl,
    smallBgUrl: bgUrl,
    fav: isFavourite(context, UnitType.category, uuid),
    lstBtn: buttonsOf(uuid).map(({ btnId, name }) => ({ btnId, btnName: say(...name), btnParams: { categoryId: uuid } })),
  };
}
