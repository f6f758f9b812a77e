// The four things that are done to an Apple home.
import { confirm } from '#/common/overlay/confirm';
import { getDeviceList, initDeviceListCache } from '#/core/home/devices';
import { getRoomListFromCache } from '#/core/home/rooms';
import { getSceneList, initSceneListCache } from '#/core/home/scenes';
import type { TextKey } from '#/locales/text';
import { HomeKitUtil, type HomeKitSyncResult } from '#/platform/homeKit';
import { RowKind, selectRecords, type PickRow } from '#/screen/Pick/selectRecords';
import type { Translate } from '#/screen/Pick/time/texts';
import { bridgeIdOf, deviceSync, homeStruct, sceneRows } from './payloads';
import { errorText, failureList, failuresOf, resultText } from './results';

type Job = {
  t: Translate;
  appleHomeId: string;
  floorPrefix: boolean;
  /** Shows what becomes of the work: its text, or that of its failure, which is passed on. */
  track: (work: () => Promise<string>) => Promise<void>;
};

type Task = { title: TextKey; hint: TextKey; start: (job: Job) => Promise<void> };

export type TaskName = 'home' | 'device' | 'scene' | 'cleanup';

/** The text of a result. One that failed is told item by item, and then rejects. */
async function outcome(t: Translate, result: HomeKitSyncResult, count: number) {
  const text = resultText(t, result, count);
  if (result.success) return text;
  const content = failureList(t, result);
  if (content) await confirm({ title: t('sync_failed'), content, moreLines: true, onlyOneButton: true, cancelText: t('ok1') });
  throw new Error(text);
}

async function syncScenes({ t, appleHomeId, track }: Job, chosen: PickRow[]) {
  const ids = chosen.map(({ uuid }) => uuid);
  let failed: Record<string, string> | undefined;
  try {
    await track(async () => {
      const bridgeId = bridgeIdOf((await HomeKitUtil.getBridges(appleHomeId)) ?? []);
      if (!bridgeId) throw new Error(t('homekit_bridge_not_found'));
      const scenes = chosen.map(({ uuid, name = '' }) => ({ uuid, name }));
      const result = await HomeKitUtil.syncScene(appleHomeId, { bridgeId, scenes });
      const text = resultText(t, result, scenes.length);
      if (result.success) return text;
      failed = Object.fromEntries(failuresOf(result).flatMap(({ id, message }) => (id ? [[id, message || t('sync_failed')]] : [])));
      throw new Error(text);
    });
  } catch (error) {
    const tags = failed && { homeKitFailedItemTags: failed, homeKitSubmittedItemIds: ids };
    // The list stays open and marks the scenes that failed.
    throw Object.assign(new Error(errorText(error, t('sync_failed'))), { suppressToast: true, ...tags });
  }
}

async function asked(t: Translate, title: TextKey, content: TextKey) {
  return confirm({ title: t(title), content: t(content), okText: t('ok1') });
}

export const tasks: Record<TaskName, Task> = {
  home: {
    title: 'homekit_sync_home',
    hint: 'homekit_sync_home_tips',
    async start({ t, appleHomeId, floorPrefix, track }) {
      if (!(await asked(t, 'homekit_sync_confirm_title', 'homekit_sync_home_confirm'))) return;
      const { struct, count, isMultiFloor } = homeStruct(getRoomListFromCache());
      await track(async () => outcome(t, await HomeKitUtil.syncHomeStruct(appleHomeId, struct, floorPrefix && isMultiFloor), count));
    },
  },
  device: {
    title: 'homekit_sync_device',
    hint: 'homekit_sync_device_tips',
    async start({ t, appleHomeId, floorPrefix, track }) {
      if (!(await asked(t, 'homekit_sync_confirm_title', 'homekit_sync_device_confirm'))) return;
      await track(async () => {
        // With part of the list, Apple Home would be told that the other devices are gone.
        if (!initDeviceListCache()) throw new Error(t('sync_failed'));
        const payload = deviceSync(getDeviceList(), getRoomListFromCache(), floorPrefix);
        return outcome(t, await HomeKitUtil.syncDevice(appleHomeId, payload), payload.devices.length);
      });
    },
  },
  scene: {
    title: 'homekit_sync_scene',
    hint: 'homekit_sync_scene_tips',
    async start(job) {
      const { t, appleHomeId } = job;
      await selectRecords({
        type: RowKind.scene,
        title: t('select_scene'),
        placeholderText: t('enter_scene_name'),
        showAllSelect: true,
        showFilter: true,
        notshowCategory: true,
        async fetchAllData() {
          if (!initSceneListCache()) throw new Error(t('sync_failed'));
          return sceneRows(getSceneList(), (await HomeKitUtil.getSceneList(appleHomeId)) ?? [], t('homekit_same_name_scene_disabled'));
        },
        save: (chosen) => syncScenes(job, chosen),
      });
    },
  },
  cleanup: {
    title: 'homekit_cleanup_empty_struct',
    hint: 'homekit_cleanup_empty_struct_tips',
    async start({ t, appleHomeId, track }) {
      if (!(await asked(t, 'hint', 'homekit_cleanup_empty_confirm'))) return;
      await track(async () => outcome(t, await HomeKitUtil.cleanupEmptyRoomsAndZones(appleHomeId), 0));
    },
  },
};
