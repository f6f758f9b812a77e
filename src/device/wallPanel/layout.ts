/** A wall panel's number of keys and their arrangement, such as "4_1", or its kind, such as "aircon". A third number is only the series. */
export function wallLayout(pageType = '') {
  const parts = pageType.replace('panel_', '').split('_');
  return (parts.length === 3 ? parts.slice(0, 2) : parts).join('_');
}
