import { useRef } from 'react';
import { checkParseInt } from '#/core/format/check';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import CommonFilterSelectScreen from '#/screen/Pick/records/CommonFilterSelectScreen';
import { RowKind, type PickRow } from '#/screen/Pick/records/options';
import type { SceneTarget } from '#/service/ai.types';

/** The pick screen, over the devices, scenes or skills that the service offers for one list of a scene. */
export default function AutoSceneConditionSelectScreen({ params }: { params: ParamsOf<'AutoSceneConditionSelectScreen'> }) {
  const { sceneId, tempId, structId, sceneType, fromType, netDeviceId, jumpDeviceId, notShowFilter } = params;
  const type = checkParseInt(params.type, RowKind.device);
  const leave = useLeave(checkParseInt(params.backLevel, 2));
  const targets = useRef<SceneTarget[]>([]);
  const isDone = useRef(false);

  async function fetchAllData() {
    const response = await ServiceApi.getConActSelectList(
      { kind: type, sceneId, tempId, structId, sceneType, fromType, netDeviceId },
      { silent: true },
    );
    const all = response?.lst ?? [];
    targets.current = [...all.filter(({ uuid }) => uuid === jumpDeviceId), ...all.filter(({ uuid }) => uuid !== jumpDeviceId)];
    return targets.current;
  }

  async function save(rows: PickRow[]) {
    if (isDone.current) return;
    const chosen = targets.current.filter((target) => rows.includes(target));
    const handBack = async () => (typeof params.save === 'function' ? params.save(chosen) : undefined);
    // An opener rejects to keep the picker open, and says itself whatever there is to say.
    isDone.current = await handBack().then(
      () => true,
      () => false,
    );
    if (isDone.current) leave();
  }

  return (
    <CommonFilterSelectScreen
      params={{
        type,
        fetchAllData,
        save,
        skipGoBackAfterSave: true,
        singleSelect: params.singleSelect,
        selectedValue: jumpDeviceId ? [jumpDeviceId] : [],
        hideSearch: notShowFilter,
        showAllSelect: !notShowFilter,
        showFilter: true,
        notshowCategory: params.notShowCategory,
        placeholderText: params.placeholderText,
      }}
    />
  );
}
