import { isNumber } from '#/core/format/check';
import type { SceneLocationItem } from '#/service/ai.types';

export const numberFields = ['latitude', 'longitude', 'radius'] as const;

type NumberField = (typeof numberFields)[number];

/** A location while it is typed. */
export type PlaceDraft = Record<NumberField | 'address', string> & { type: number };

export const draftOf = (item: SceneLocationItem | undefined): PlaceDraft => ({
  type: item?.type ?? 1,
  address: item?.address ?? '',
  latitude: String(item?.latitude ?? ''),
  longitude: String(item?.longitude ?? ''),
  radius: String(item?.radius ?? ''),
});

/** Many keyboards have a decimal comma. */
function read(text: string) {
  const plain = text.trim().replace(',', '.');
  return isNumber(plain) ? Number(plain) : NaN;
}

export const placeOf = ({ type, address, latitude, longitude, radius }: PlaceDraft) => ({
  type,
  address,
  latitude: read(latitude),
  longitude: read(longitude),
  radius: read(radius),
});

export function invalidField(draft: PlaceDraft) {
  const { latitude, longitude, radius } = placeOf(draft);
  const valid = { latitude: Math.abs(latitude) <= 90, longitude: Math.abs(longitude) <= 180, radius: radius > 0 };
  return numberFields.find((field) => !valid[field]);
}
