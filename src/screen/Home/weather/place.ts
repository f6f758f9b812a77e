import type { WeatherDetailInfo } from '#/service/common';

const glued = (before: string, after: string) => /[\u3400-\u9FFF]$/.test(before) || /^[-\u3400-\u9FFF]/.test(after);

/** Chinese names are written without spaces, Latin ones need them. `district` is the word that follows a region's name. */
export const placeOf = ({ province, city, region }: WeatherDetailInfo, district: string) =>
  [province, city, region, region && district]
    .filter(Boolean)
    .map(String)
    .reduce((line, part) => (!line || glued(line, part) ? line + part : `${line} ${part}`), '');
