import type { ReadHost } from '#/core/music/useHostAnswer';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { smatek, SmatekList } from '../library/families/smatek';
import { SearchPage } from '../library/SearchPage';
import { songsIn } from '../songRow';
import { find } from './lists';

const folders: [label: TextKey, request: object, kind: 'foundSheet' | 'singer' | 'album'][] = [
  ['playlist', { funNo: 'searchSongs2', type: 3 }, 'foundSheet'],
  ['singer', { funNo: 'searchSingerList' }, 'singer'],
  ['album', { funNo: 'searchSongs2', type: 8 }, 'album'],
];

export default function SmatekSearch({ params: { deviceId } }: { params: ParamsOf<'SmatekSearch'> }) {
  const t = useText();
  return (
    <SearchPage
      deviceId={deviceId}
      hub={{
        areas: smatek.areas,
        recommended: async (read) => {
          const songs = songsIn(await read({ funNo: 'getDailyRecommendedSongs' }));
          return { items: songs.map((song) => smatek.songRow(deviceId, song, { kind: SmatekList.daily })), more: false };
        },
      }}
      tabs={[
        {
          label: t('single'),
          marks: 'id',
          load: async (read, page, keyword) => {
            const songs = await find(read, 0, keyword, page);
            const items = songs.map((song) => smatek.songRow(deviceId, song, { kind: SmatekList.search, id: keyword }));
            return { items, more: songs.length > 0 };
          },
        },
        ...folders.map(([label, request, kind]) => ({
          label: t(label),
          load: async (read: ReadHost, page: number, keyword: string) => {
            const found = songsIn(await read({ ...request, keyword, page, pageSize: 50 }));
            return { items: found.map((folder) => smatek.folderRow(deviceId, folder, kind)), more: found.length > 0 };
          },
        })),
      ]}
    />
  );
}
