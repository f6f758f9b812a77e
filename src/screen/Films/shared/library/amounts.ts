// Sizes, speeds and times of the films that a player fetches and has shown.
import { timeHandle } from '#/core/format/time';
import { joinWords } from '#/core/format/words';
import type { TextKey } from '#/locales/text';
import type { DownloadTask } from '../movieInfo';

const GIGABYTE = 1024 ** 3;

/** Cut off after two decimals, so that nothing seems complete before it is. */
const cut = (value: number) => String(Math.floor(value * 100 + 1e-9) / 100);

export const sizeText = (bytes = 0) => `${cut(bytes / GIGABYTE)}GB`;
export const speedText = (kilobytes = 0) => `${cut(kilobytes / 1024)}MB/s`;
export const fetchedText = ({ progress = 0, fileSize = 0 }: DownloadTask) =>
  `${sizeText((progress / 1000) * fileSize)}/${sizeText(fileSize)}`;

/** Minutes and seconds always have two digits; hours are there only when there are any. */
export function positionText(seconds: number, t: (key: TextKey) => string) {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor(seconds / 60) % 60;
  const parts = [
    hours > 0 ? [timeHandle(hours), t('hour')] : [],
    timeHandle(minutes),
    t('min'),
    timeHandle(Math.floor(seconds) % 60),
    t('second'),
  ];
  return joinWords(...parts.flat());
}
