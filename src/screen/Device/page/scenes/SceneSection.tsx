import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { DragFloatButton } from '#/common/button/DragFloatButton';
import { Press } from '#/common/button/Press';
import { useExistingScenes } from '#/core/home/scenes';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { UnitType } from '#/service/main';
import type { SceneRecord } from '#/service/records';
import { os } from '#/platform/deviceInfo';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { useIsWide } from '#/theme/useScreenScale';
import { SceneCard } from '../../tile/SceneCard';
import { usePageDevice } from '../context';
import { sceneActions } from '../../tile/sceneActions';
import { useSceneKind } from '../../tile/useSceneKind';
import { SceneGrid } from './SceneGrid';
import { SceneTabs } from './SceneTabs';

/** The scenes that use the page's device. */
export function SceneSection() {
  const styles = useStyles();
  const t = useText();
  const columns = useIsWide() ? 4 : 2;
  const { uuid: deviceId, roomId } = usePageDevice();
  const { data, failed, reload } = useLoad((options) => ServiceApi.getSceneListByDeviceId({ deviceId }, options), [deviceId], {
    shows: 'scenes',
  });
  const [manual, setManual] = useSceneKind();
  const [unfolded, setUnfolded] = useState(false);
  const { add, ofCard } = sceneActions({ roomId });
  const scenes = useExistingScenes((manual ? data?.sceneList : data?.linkSceneList) ?? []);
  const shown = scenes.filter(({ hideStatus }) => !hideStatus);
  const hidden = scenes.filter(({ hideStatus }) => hideStatus);

  const sort = (list: SceneRecord[], { canEdit, hideStatus }: SceneRecord) =>
    goTo('DragSortableScreen', {
      itemDatas: list.map((scene) => ({ ...scene, type: UnitType.scene })),
      dataType: 'scene_list',
      noToTop: true,
      canSceneEdit: canEdit,
      hideStatus,
    });

  const cards = (list: SceneRecord[]) => (
    <SceneGrid columns={columns}>
      {list.map((scene) => (
        <SceneCard key={scene.uuid} {...ofCard(scene)} onLongPress={() => sort(list, scene)} />
      ))}
    </SceneGrid>
  );

  const onAdd = data?.canEditScene ? () => add(manual) : undefined;

  function body() {
    if (data === undefined && !failed) return <CommonListLoading style={styles.nothing} />;
    if (data === undefined) return <LoadFailed retry={reload} style={styles.nothing} />;
    if (scenes.length === 0) return <CommonEmptyView type="scene" title={t('NoData_noscene')} onPicture={onAdd} style={styles.nothing} />;
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {cards(shown)}
        {hidden.length > 0 ? (
          <Press aria-expanded={unfolded} hitSlop={10} style={styles.toggle} onPress={() => setUnfolded(!unfolded)}>
            <Text style={styles.toggleText}>{t(unfolded ? 'retract_hidden_scenes' : 'expand_hidden_scenes')}</Text>
          </Press>
        ) : null}
        {unfolded ? cards(hidden) : null}
      </ScrollView>
    );
  }

  return (
    <>
      <SceneTabs value={manual} onChange={setManual} radius={32} style={styles.tabs} />
      {body()}
      {onAdd ? <DragFloatButton label={t('添加场景')} top={os === 'ios' ? 300 : undefined} onClick={onAdd} /> : null}
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tabs: { marginTop: size(20), marginBottom: size(10) },
  list: { paddingTop: size(20), paddingBottom: size(120) },
  nothing: { paddingBottom: size(260) },
  toggle: {
    alignSelf: 'center',
    justifyContent: 'center',
    minWidth: size(170),
    height: size(50),
    marginVertical: size(85),
    paddingHorizontal: size(20),
    borderRadius: size(20),
    borderWidth: size(1),
    borderColor: theme.sceneRim,
  },
  toggleText: { textAlign: 'center', fontSize: size(24), color: theme.contentTextColor },
}));
