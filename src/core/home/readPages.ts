// Readers for the pages that are cached for offline use: the main page, a room's page and a category's page.
import type { CategoryDetailInfo } from '#/service/category';
import type { HomeSyncTime, WeatherInfo } from '#/service/common';
import { UnitType, type Banner, type MainPageInfo, type MainPageUnit } from '#/service/main';
import type { RoomDetail, RoomStatusItem } from '#/service/room';
import { flag, list, number, openRecord, record, strictText, text, textOrNumber, withDefault, type Reader } from '../request/readers';
import { categoryFields, readCategory, readDevice, readRoom, readScene, roomFields } from './readRecords';

const label = withDefault(text, '');

const unitOf = <Type extends number, Unit>(type: Type, unit: Reader<Unit>) =>
  openRecord<{ type: Type; uuid: string; unit: Unit }>({ type: () => type, uuid: text, unit }, 'uuid', 'unit');

const unitReaders: Record<number, Reader<MainPageUnit> | undefined> = {
  [UnitType.device]: unitOf(UnitType.device, readDevice),
  [UnitType.scene]: unitOf(UnitType.scene, readScene),
  [UnitType.room]: unitOf(UnitType.room, readRoom),
  [UnitType.category]: unitOf(UnitType.category, readCategory),
};

const readType = record({ type: number });
export const readUnit: Reader<MainPageUnit> = (value) => unitReaders[readType(value)?.type ?? 0]?.(value);

export const readUnits = list(readUnit);

export const readMainPage = openRecord<MainPageInfo>({
  homeId: text,
  homeName: text,
  homeList: list(openRecord<{ label: string; value: string }>({ label, value: text }, 'value')),
  list: readUnits,
  recomList: readUnits,
  banners: list(openRecord<Banner>({ title: label, desc: label })),
  weather: openRecord<WeatherInfo>({
    temp: textOrNumber,
    humidity: textOrNumber,
    aqi: textOrNumber,
    pm25: textOrNumber,
    iconIndex: strictText,
    weather: text,
    sunRise: textOrNumber,
    sunSet: textOrNumber,
  }),
  homeSyncTime: openRecord<HomeSyncTime>({ device: number, scene: number }),
  supportHttpPost: flag,
});

export const readRoomDetail = openRecord<RoomDetail>({
  ...roomFields,
  name: text,
  deviceList: list(readDevice),
  sceneList: list(readScene),
  linkSceneList: list(readScene),
  sortCategoryIds: list(text),
  statusList: list(openRecord<RoomStatusItem>({ name: label, iconUrl: label, val: label, title: label })),
  canEditScene: flag,
});

export const readCategoryDetail = openRecord<CategoryDetailInfo>({
  ...categoryFields,
  name: text,
  deviceList: list(readDevice),
  sortStructIds: list(text),
});
