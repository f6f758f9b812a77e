import { get, is } from './row';

/** A device or scene that a home-screen widget can show. The widget's record keeps every field, also those not named here. */
export type WidgetCardItem = {
  uuid: string;
  name?: string;
  desc?: string;
  iconIndex?: string | number;
  /** Either names its room. */
  structId?: string;
  roomId?: string;
  categoryId?: string;
  disabled?: boolean;
  tagText?: string;
  tagType?: string;
};

export const card = {
  cardGetSceneList: get('/card/getSceneList', 'homeId', { result: 'reply', answer: is<WidgetCardItem[]> }),
  getDeviceList: get('/card/getDeviceList', 'homeId', {
    result: 'reply',
    fixed: { deviceCategoryIds: '5,6,7,8,10,12' },
    answer: is<WidgetCardItem[]>,
  }),
};
