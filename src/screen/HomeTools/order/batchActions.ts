import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { adminOnly } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { addSpaceWithEnglish } from '#/locales/language';
import { textNow, type useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { sceneActions } from '#/screen/Device/tile/sceneActions';
import { UnitType, type MainPageUnit } from '#/service/main';
import { refOf } from '../units';
import type { BarAction } from './ActionBar';
import { isDeviceScene, isSceneList, isVoiceOff, offeredActions, type BatchAction } from './batchRules';

type Params = ParamsOf<'DragSortableScreen'>;

/** Sends a list's whole order. A scene list that belongs to no room has none. */
export async function sendOrder({ dataType, id }: Params, units: readonly MainPageUnit[]) {
  const body = units.map(({ uuid }) => uuid);
  if (dataType === 'home') await ServiceApi.sortMainPageUnits({ body: units.map(refOf) });
  else if (!id) return;
  else if (dataType === 'device') await ServiceApi.sortRoomDevices({ structId: id, body });
  else if (dataType === 'category') await ServiceApi.sortCategoryDevices({ categoryId: id, body });
  else if (isSceneList(dataType)) await ServiceApi.sortRoomScenes({ structId: id, body });
}

type Editor = {
  ticked: readonly MainPageUnit[];
  removeTicked: () => void;
  moveToTop: () => void;
  close: () => void;
};

/** The bar of the sorting screen. After a failed request the list, the ticks and the screen stay. */
export function batchActions(params: Params, { ticked, removeTicked, moveToTop, close }: Editor, t: ReturnType<typeof useText>) {
  const [first] = ticked;
  if (!first) return [];
  const ids = ticked.map(({ uuid }) => uuid);
  const scenes = isSceneList(params.dataType);
  const areHidden = Number(params.hideStatus) === 1;
  const voiceOff = isVoiceOff(first);

  const closeAfter = async (request: Promise<unknown>) => (await isAccepted(request)) && close();
  const open = (isCopy: boolean) =>
    first.type === UnitType.scene && sceneActions({ roomId: params.id ?? first.unit.roomId }).edit(first.unit, isCopy);

  async function confirmAfter(request: Promise<unknown>) {
    const accepted = await isAccepted(request);
    if (accepted) toast(textNow('operation_success'), 'center');
    return accepted;
  }

  function switchVoice(id: string) {
    const forbidVoiceStatus = voiceOff ? 0 : 1;
    return scenes
      ? ServiceApi.setSceneForbidVoiceStatus({ sceneId: id, forbidVoiceStatus })
      : ServiceApi.setDeviceForbidVoiceStatus({ deviceId: id, forbidVoiceStatus });
  }

  async function deleteScenes() {
    const content = t('combined_selected_value1_term', { value1: ids.length });
    const isSure = await systemAlert({ title: t('combined_delete_scene'), content, okText: t('ok1'), danger: true });
    if (isSure) await closeAfter(ServiceApi.delSceneBatch({ body: ids }));
  }

  const all: Record<BatchAction, BarAction> = {
    unfavour: {
      label: t('remove_common'),
      glyph: 'common_removehome',
      run: async () => (await confirmAfter(ServiceApi.unFavMainPageUnits({ body: ticked.map(refOf) }))) && removeTicked(),
    },
    favour: {
      label: t('add_common'),
      glyph: 'common_sethome',
      run: () => confirmAfter(ServiceApi[scenes ? 'favScene' : 'favDevice']({ ids })),
    },
    top: { label: t('topping'), glyph: 'common_totop', run: moveToTop },
    copy: {
      label: t('copy'),
      glyph: 'common_copy',
      run: () => (isDeviceScene(first) ? toast(t('scene_cannot_copy'), 'center') : open(true)),
    },
    edit: { label: t('edit'), glyph: 'common_edit', run: () => open(false) },
    hide: {
      label: t(areHidden ? 'unhide' : 'hide'),
      glyph: 'common_hide',
      run: () =>
        closeAfter(
          ServiceApi[scenes ? 'setSceneHideStatusBatch' : 'setDeviceHideStatusBatch']({ hideStatus: areHidden ? 0 : 1, body: ids }),
        ),
    },
    voice: {
      label: t('combined_value1_voice', { value1: addSpaceWithEnglish(t(voiceOff ? 'enable' : 'disable')) }),
      glyph: voiceOff ? 'common_voice' : 'common_disable_voice',
      run: () => closeAfter(switchVoice(first.uuid)),
    },
    delete: {
      label: t('delete'),
      glyph: 'common_delete',
      run: () => (ticked.some(isDeviceScene) ? toast(t('scene_cannot_del'), 'center') : deleteScenes()),
    },
  };
  // Everybody has favourites of their own.
  const isOwn = (name: BatchAction) => params.dataType === 'home' || name === 'favour';
  return offeredActions(params, ticked).map((name) => (isOwn(name) ? all[name] : { ...all[name], run: adminOnly(all[name].run) }));
}
