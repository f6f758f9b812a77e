import type { PickerData, Selected } from '#/common/overlay/pickerData';
import { list, record, text, type Reader } from '#/core/request/readers';
import type { CityNode } from '#/service/common';

/** `cityId` is the district's id, `cityName` reads "city·district". */
export type District = { cityId: string; cityName: string };

const readNode: Reader<CityNode> = (value) => {
  const node = record({ label: text, value: text, children: readCities }, 'label')(value);
  return node && { ...node, value: node.value ?? '' };
};

export const readCities: Reader<CityNode[]> = list(readNode);

const within = (node: CityNode | undefined) => node?.children ?? [];

export const wheelsOf = (provinces: readonly CityNode[]): PickerData =>
  provinces.map((province) => ({
    [province.label]: within(province).map((city) => ({ [city.label]: within(city).map(({ label }) => label) })),
  }));

/** Where the wheels start. The id decides, because names repeat between provinces. */
export function startOf(provinces: readonly CityNode[], { cityId, cityName }: Partial<District>): Selected[] {
  for (const [first, province] of provinces.entries())
    for (const [second, city] of within(province).entries()) {
      const third = cityId ? within(city).findIndex(({ value }) => value === cityId) : -1;
      if (third >= 0) return [first, second, third].map((position) => ({ position }));
    }
  if (!cityName) return ['北京', '北京', '东城区'];
  const [city, district] = cityName.split('·');
  return [provinces.filter((province) => within(province).some(({ label }) => label === city)).at(-1)?.label ?? '', city, district];
}

/** Undefined for a city without districts. */
export function districtAt(provinces: readonly CityNode[], [first = 0, second = 0, third = 0]: readonly number[]): District | undefined {
  const city = within(provinces[first])[second];
  const district = within(city)[third];
  return city && district?.value ? { cityId: district.value, cityName: `${city.label}·${district.label}` } : undefined;
}
