import { checkTrueOrFalse } from '#/core/format/check';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { backAudio } from '../library/families/backAudio';
import { SearchPage } from '../library/SearchPage';
import { findSongs, PAGE_SIZE, readSongs } from './songs';

export default function BackSearch({ params: { deviceId, isFromOld } }: { params: ParamsOf<'BackSearch'> }) {
  const t = useText();
  const isOld = checkTrueOrFalse(isFromOld);
  return (
    <SearchPage
      deviceId={deviceId}
      bar={!isOld}
      hub={
        isOld
          ? {}
          : {
              areas: backAudio.areas,
              recommended: (read) => readSongs(deviceId, read, { type: 'NewSong' }, { songs: 'songList' }, { kind: 'newSongs' }, 1),
            }
      }
      tabs={[
        {
          label: t('single'),
          load(read, pageNum, text) {
            if (!isOld) return findSongs(deviceId, read, text, pageNum);
            const request = { type: 'searchPre', pageNum, pageSize: PAGE_SIZE, keyword: text };
            return readSongs(deviceId, read, request, { songs: 'list', total: 'total' }, { kind: 'olderSearch' }, pageNum);
          },
        },
      ]}
    />
  );
}
