// What can be done with a film of the movie service, by where it is.
import type { TextKey } from '#/locales/text';
import type { DownloadInfo, MovieDetailRecord } from '../shared/movieInfo';

export const isFavourite = ({ favStatus }: MovieDetailRecord) => !!favStatus;

type Does = 'watch' | 'addEwatchDown' | 'resumeDown' | 'pauseDown';
type State = { label?: TextKey; does?: Does };

const IN_CLOUD = 0;
const ON_ITS_WAY = 1;
const ON_PLAYER = 2;

const onItsWay: Partial<Record<number, State>> = {
  [-1]: { label: 'download_failed' },
  0: { label: 'continue_download', does: 'resumeDown' },
  1: { label: 'downloading', does: 'pauseDown' },
  2: { label: 'downloading', does: 'pauseDown' },
  3: { label: 'download_completed', does: 'watch' },
};

/** The button beside a film's heart: its label, and what it does. */
export function downloadState({ fileStatus }: MovieDetailRecord, download: DownloadInfo | undefined): State {
  if (fileStatus === IN_CLOUD) return { label: 'download_now', does: 'addEwatchDown' };
  if (fileStatus === ON_PLAYER) return { label: 'watch_now', does: 'watch' };
  return fileStatus === ON_ITS_WAY ? (onItsWay[download?.state ?? NaN] ?? { label: 'downloading' }) : {};
}
