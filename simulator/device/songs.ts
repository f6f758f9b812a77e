// What music hosts play, each kind in its own words.
import { pictureAt } from '../outside/media';

const songs = [
  { title: 'Morning Light', singer: 'The Window Seats', album: 'Slow Sundays', duration: 214, cover: pictureAt('cover-1') },
  { title: 'Paper Boats', singer: 'Ines Marlow', album: 'Low Tide', duration: 187, cover: pictureAt('cover-2') },
  { title: 'Kitchen Waltz', singer: 'Trio Ahorn', album: 'Rooms', duration: 243, cover: pictureAt('cover-3') },
];

type Wording = (song: (typeof songs)[number]) => object;

const smatek: Wording = ({ title, singer, album, duration, cover }) => ({
  songName: title,
  singerName: singer,
  albumName: album,
  songPlayTime: duration,
  albumPic: cover,
});

const wordings: Record<string, Wording> = {
  defaultmusic2: ({ title, singer, album, duration, cover }) => ({ name: title, artist: singer, album, duration, picUrl: cover }),
  pad_86: smatek,
  zxf_music: smatek,
  backaudio_new: ({ title, singer, duration, cover }) => ({
    duration,
    media: { songName: title, singer: [{ name: singer }], picUrl: cover },
  }),
};

const keys: Record<string, string> = { sonos: 'musicinfo', sbk: 'musicinfo', backaudio: 'currentmusic', backaudio_new: 'currentmusic' };

/** The function that tells a kind's song, and the values that it goes through. */
export const playlistOf = (pageType: string) => ({
  key: keys[pageType] ?? 'playinfo',
  songs: songs.map((song) => JSON.stringify(wordings[pageType]?.(song) ?? song)),
});

/** The initial value of the function that tells a kind's song. */
export function firstSongOf(pageType: string) {
  const playlist = playlistOf(pageType);
  return { [playlist.key]: playlist.songs[0]! };
}
