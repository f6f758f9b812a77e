import { matches } from '#/core/format/matches';
import type { WirelessDevices } from '#/service/wireless';

/** An empty list restricts nothing. */
export type WirelessListFilter = { netList: readonly string[]; category: readonly string[]; isSetRoom: 'all' | 'yes' | 'no' };

export const noFilter: WirelessListFilter = { netList: [], category: [], isSetRoom: 'all' };

export const isFiltering = ({ netList, category, isSetRoom }: WirelessListFilter) =>
  netList.length > 0 || category.length > 0 || isSetRoom !== 'all';

/** What the user looks for. A search ignores the filter, and choosing a filter ends the search, though its text stays in sight. */
export type Query = { filter: WirelessListFilter; search?: string };

/** The devices and groups that a query lets through. A search is for devices alone, and so is the choice of those with a room. */
export function listed({ deviceList = [], groupList = [] }: WirelessDevices, { filter, search }: Query) {
  const { netList, category, isSetRoom } = filter;
  const drawable = [deviceList, groupList].map((records) => records.filter(({ pageType }) => pageType));
  const [devices = [], groups = []] = drawable.map((records) =>
    records.filter(
      ({ wirelessNetId = '', wirelessCategoryId = '' }) =>
        (netList.length === 0 || netList.includes(wirelessNetId)) && (category.length === 0 || category.includes(wirelessCategoryId)),
    ),
  );
  if (search !== undefined) return { devices: drawable[0]?.filter(({ name }) => matches(name, search)) ?? [], groups };
  return { devices: isSetRoom === 'all' ? devices : devices.filter(({ roomId }) => !!roomId === (isSetRoom === 'yes')), groups };
}
