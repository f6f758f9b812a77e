import { useEffect } from 'react';
import { addListener } from '#/core/events/bus';
import { invalidate } from '#/core/events/changes';
import { checkParseJson } from '#/core/format/check';
import { getDeviceFunValMap } from '#/core/home/values';
import { firstText } from '#/device/musicInfo';

/** Within this time after a new song, `playfav` says whether that song is a favourite. Later it says that somebody has marked it. */
const MARK_MS = 500;

/** The last report that was passed on, because several open pages may get it. */
let lastReport: object | undefined;

function songId(playinfo: unknown) {
  const song = checkParseJson(playinfo);
  return firstText(checkParseJson(song.media, song), 'songId', 'id');
}

/**
 * Some hosts confirm no change of their own lists and take their time over it, and other phones change them too.
 * What shows these lists loads again once the host reports the change, also under another page, such as the one of the song that plays.
 */
export function useListChanges(deviceId: string) {
  useEffect(() => {
    let song = songId(getDeviceFunValMap(deviceId).playinfo);
    let songCame = -Infinity;
    const reports = addListener(`device_report_${deviceId}`, (funs) => {
      const hasSong = 'playinfo' in funs;
      if (hasSong && songId(funs.playinfo) !== song) {
        song = songId(funs.playinfo);
        songCame = Date.now();
      }
      // With another song or right after it, `playfav` only tells whether that one is a favourite.
      const hasMarked = 'playfav' in funs && !hasSong && Date.now() - songCame > MARK_MS;
      if (lastReport === funs || !('musiclistop' in funs || hasMarked)) return;
      lastReport = funs;
      invalidate(['playLists', 'songs']);
    });
    return () => reports.remove();
  }, [deviceId]);
}
