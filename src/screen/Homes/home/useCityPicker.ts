import { useEffect } from 'react';
import { pickerShow } from '#/common/overlay/picker';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { BLOCKING } from '../requests';
import { getCityListStorage, setCityListStorage } from '../settings';
import { districtAt, readCities, startOf, wheelsOf, type District } from './cities';

/** The list is requested once, and then kept for good. Empty after a failure. */
async function loadCities(options: CallOptions) {
  const stored = readCities(getCityListStorage()) ?? [];
  if (stored.length > 0) return stored;
  const provinces = (await ServiceApi.getCities({}, options).catch(() => undefined))?.list ?? [];
  if (provinces.length > 0) setCityListStorage(provinces);
  return provinces;
}

async function pickDistrict(title: string, current: Partial<District>, onPicked: (district: District) => unknown) {
  const provinces = await loadCities(BLOCKING);
  if (provinces.length === 0) return;
  void pickerShow(title, startOf(provinces, current), wheelsOf(provinces), undefined, (_entries, confirmed, positions) => {
    const district = confirmed && districtAt(provinces, positions);
    if (district) onPicked(district);
  });
}

/** Fetches the districts when the screen opens, and gives the function that opens their wheels. */
export function useCityPicker(title: string) {
  useEffect(() => void loadCities({ silent: true }), []);
  return (current: Partial<District>, onPicked: (district: District) => unknown) => void pickDistrict(title, current, onPicked);
}
