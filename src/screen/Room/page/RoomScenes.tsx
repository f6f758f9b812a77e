import { useState } from 'react';
import { View } from 'react-native';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useExistingScenes } from '#/core/home/scenes';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { sceneActions } from '#/screen/Device/tile/sceneActions';
import { SceneCard } from '#/screen/Device/tile/SceneCard';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { UnitType } from '#/service/main';
import type { SceneRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { FoldButton } from '../shared/FoldButton';

type Props = { roomId: string; manual: boolean; listed: SceneRecord[] | undefined; onAdd?: () => void };

/** The manual or the automatic scenes of a room. */
export function RoomScenes({ roomId, manual, listed, onAdd }: Props) {
  const styles = useStyles();
  const t = useText();
  const columns = useIsWide() ? 4 : 2;
  const [unfolded, setUnfolded] = useState(false);
  const scenes = useExistingScenes(listed ?? []);
  const shown = scenes.filter(({ hideStatus }) => !hideStatus);
  const hidden = scenes.filter(({ hideStatus }) => hideStatus);
  const { ofCard } = sceneActions({ roomId });

  const sort = (list: SceneRecord[], { canEdit, hideStatus }: SceneRecord) =>
    goTo('DragSortableScreen', {
      dataType: 'scene',
      id: roomId,
      itemDatas: list.map((scene) => ({ ...scene, type: UnitType.scene })),
      canSceneEdit: canEdit,
      hideStatus,
    });

  const cards = (list: SceneRecord[]) => (
    <OftenUnitLayout
      dataSource={list.map((unit) => ({ type: UnitType.scene, uuid: unit.uuid, unit }))}
      columns={columns}
      renderItem={(_, index) => <SceneCard {...ofCard(list[index]!)} onLongPress={() => sort(list, list[index]!)} />}
    />
  );

  const isEmpty = manual ? shown.length === 0 : listed && scenes.length === 0;
  return (
    <View style={styles.list}>
      {isEmpty ? <CommonEmptyView type="scene" title={t('NoData_noscene')} onPress={onAdd} /> : cards(shown)}
      {hidden.length > 0 ? <FoldButton of="scenes" unfolded={unfolded} onChange={setUnfolded} /> : null}
      {unfolded ? cards(hidden) : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ list: { flexGrow: 1, paddingTop: size(14) } }));
