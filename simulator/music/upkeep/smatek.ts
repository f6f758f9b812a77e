import { songs, lyricsOf } from '../catalogue';
import type { Upkeep } from './upkeep';

const smatekHost: Upkeep = {
  answers: {
    getLyrics({ songId }) {
      const song = songs[Number(songId) - 1];
      return song && lyricsOf(song);
    },
  },
};

export const smatek: Record<string, Upkeep> = { pad_86: smatekHost, zxf_music: smatekHost };
