import { sheets, type Song } from '../catalogue';
import { pageOf, usual, type Dialect } from './dialect';

const yodarSong = ({ id, title, singer, album, duration, cover }: Song) => ({
  id,
  name: title,
  artist: singer,
  album,
  duration,
  picUrl: cover,
});

export const yodarHosts: Record<string, Dialect> = {
  defaultmusic2: {
    ...usual,
    song: yodarSong,
    select: ({ id, albumId }) => ({ songId: id, sheetId: albumId }),
    answers: {
      musiclist: ({ begin, size }, { id, songs }) => ({
        id,
        total: songs.length,
        nodeList: pageOf(songs, Number(begin), size).map(yodarSong),
      }),
      album_list: ({ begin, size }) => ({
        nodeList: pageOf(sheets, Number(begin), size).map(({ id, name, cover }) => ({ id, name, picUrl: cover })),
      }),
    },
  },
};
