import { zoneClock } from '#/core/format/zone';
import { logDays, zoneOf } from '../cloud/calendar';
import type { Handlers } from '../cloud/handler';
import { shareBehind } from '../cloud/guests';
import { refuse } from '../cloud/refuse';
import { managedHome, pageOf } from '../cloud/things';
import { runsOf } from '../scene/log';
import type { Home } from '../world';

/** A guest sees only the runs of the shared scenes. */
const seenRuns = (home: Home) =>
  runsOf(home).filter(({ sceneId }) => !shareBehind(home) || home.scenes.some((scene) => scene.sceneId === sceneId));

export const sceneLog: Handlers<'ai'> = {
  getSceneTriggerLog4Page({ sceneId, pageNo, pageSize, queryKey, beginTime, endTime, jump }, context) {
    const zone = zoneOf(context);
    const matching = seenRuns(context.home)
      .filter(({ at }) => (!beginTime || at >= Number(beginTime)) && (!endTime || at < Number(endTime)))
      .filter((run) => (!sceneId || run.sceneId === sceneId) && (jump !== '1' || run.photos > 0))
      .filter(({ sceneName }) => sceneName.toLowerCase().includes(queryKey.trim().toLowerCase()));
    const { list, total } = pageOf(matching, pageNo, pageSize);
    const rows = list.map((run) => {
      const clock = new Date(zoneClock(zone, run.at)).toISOString();
      const logDate = clock.slice(0, 10);
      const logTime = clock.slice(11, 16);
      const fromDesc = context.say(...run.cause);
      return { uuid: run.uuid, sceneId: run.sceneId, logDate, logTime, desc: run.sceneName, fromDesc, jump: run.photos > 0 };
    });
    return { list: logDays(context, rows), total };
  },

  getSceneTriggerLogDetail({ logId }, { home, origin }) {
    const { photos } = seenRuns(home).find(({ uuid }) => uuid === logId) ?? refuse('This entry does not exist.', '日志不存在');
    const link = (title: string) => `zqv://webview?url=${encodeURIComponent(`${origin}/outside/capture`)}&title=${title}`;
    return {
      showYsSnapshot: photos > 0,
      ysSnapshotNum: photos,
      ysSnapshotUrl: link('Photos'),
      showYsPlayback: photos > 0,
      ysPlaybackUrlList: [link('Entrance'), link('Garden')],
    };
  },

  delTriggerLog(_, context) {
    runsOf(managedHome(context)).length = 0;
  },
};
