import { useRef } from 'react';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { RecordPicker } from '#/screen/Pick/records/RecordPicker';
import type { SceneTarget } from '#/service/ai.types';

/** Asks for devices, scenes or skills out of those that the service offers for one list of a scene. */
export default function AutoSceneConditionSelectScreen({ params }: { params: ParamsOf<'AutoSceneConditionSelectScreen'> }) {
  const { type, structId, sceneType, fromType, netDeviceId, jumpDeviceId, notShowFilter } = params;
  const answer = useAnswer<'AutoSceneConditionSelectScreen'>();
  const targets = useRef<SceneTarget[]>([]);

  async function fetchAllData() {
    const response = await ServiceApi.getConActSelectList({ kind: type, structId, sceneType, fromType, netDeviceId }, { silent: true });
    const all = response.lst ?? [];
    targets.current = [...all.filter(({ uuid }) => uuid === jumpDeviceId), ...all.filter(({ uuid }) => uuid !== jumpDeviceId)];
    return targets.current;
  }

  return (
    <RecordPicker
      look={{
        type,
        singleSelect: params.singleSelect,
        selectedValue: jumpDeviceId ? [jumpDeviceId] : [],
        hideSearch: notShowFilter,
        showAllSelect: !notShowFilter,
        showFilter: true,
        notshowCategory: params.notShowCategory,
        placeholderText: params.placeholderText,
      }}
      fetchAllData={fetchAllData}
      onChoose={({ rows }) => answer(targets.current.filter((target) => rows.includes(target)))}
    />
  );
}
