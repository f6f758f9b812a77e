import { checkTrueOrFalse } from '#/core/format/check';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { backAudio } from '../library/families/backAudio';
import { SearchPage } from '../library/SearchPage';
import { PAGE_SIZE, readSongs } from './songs';

const found = { songs: 'list', total: 'total' };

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
            const pages = { pageNum, pageSize: PAGE_SIZE };
            const request = isOld ? { type: 'searchPre', ...pages, keyword: text } : { type: 'SearchSong', ...pages, key: text };
            return readSongs(deviceId, read, request, found, { kind: isOld ? 'olderSearch' : 'search' }, pageNum);
          },
        },
      ]}
    />
  );
}
