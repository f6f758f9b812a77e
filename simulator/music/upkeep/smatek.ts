import { songs, lyricsOf } from '../catalogue';
import { accounts, codeOf, newCode } from './account';
import type { Upkeep } from './upkeep';

const smatekHost: Upkeep = {
  answers: {
    getLoginQrCode: (_, device) => ({ qrCode: newCode(device), token: `token-${codeOf(device).number}`, authCode: 'sesame' }),
    checkLoginQrCode({ token }, device, _home, report) {
      const { number, isConfirmed } = codeOf(device);
      if (!isConfirmed || token !== `token-${number}`) return 'WAITING';
      report(accounts[device.pageType]!.signedIn);
      return 'SUCCESS';
    },
    getLyrics({ songId }) {
      const song = songs.find(({ id }) => id === songId);
      return song && lyricsOf(song);
    },
  },
};

export const smatek: Record<string, Upkeep> = { pad_86: smatekHost, zxf_music: smatekHost };
