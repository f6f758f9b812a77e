import { sceneChanged } from '../changes';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome, sceneOf } from '../cloud/things';
import { lightTemplates } from '../scene/capture';
import { syncOf, SyncStatus } from '../scene/gatewaySync';
import { deviceIn, type Scene } from '../world';

const SYNC_MS = 3000;

function setSync(context: Context, scene: Scene, status: number) {
  const sync = syncOf(scene);
  sync.cancel?.();
  sync.status = status;
  if (status === SyncStatus.syncing) sync.cancel = context.after(SYNC_MS, () => setSync(context, scene, SyncStatus.synced));
  if (context.home.scenes.includes(scene)) sceneChanged(context, context.home, scene);
}

export const sceneSettings: Handlers<'ai'> = {
  getSceneConfig: () => ({ showVariable: true, showMusicClip: true }),
  getSceneTempList: (_, { say }) => Object.fromEntries(Object.entries(lightTemplates).map(([tempId, { name }]) => [tempId, say(...name)])),
  syncSceneLogicDistribute({ sceneId }, context) {
    const scene = sceneOf(managedHome(context), sceneId);
    if (deviceIn(context.home, scene.netDeviceId ?? '')?.online === false) refuse('The gateway is offline.', '网关离线');
    setSync(context, scene, SyncStatus.syncing);
  },
  clearSceneLogicDistribute: ({ sceneId }, context) => setSync(context, sceneOf(managedHome(context), sceneId), SyncStatus.cleared),
};
