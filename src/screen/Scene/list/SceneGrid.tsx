import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { refreshScenesCache } from '#/core/home/refresh';
import { withLoading } from '#/core/request/call';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { sceneActions } from '#/screen/Device/tile/sceneActions';
import { SceneCard } from '#/screen/Device/tile/SceneCard';
import { UnitType } from '#/service/main';
import type { SceneRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';

export const reloadScenes = () => void refreshScenesCache(true);

/** The cards of one tab. `onAdd` is the button of the empty view. */
export function SceneGrid({ scenes, onAdd }: { scenes: SceneRecord[]; onAdd?: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const columns = useIsWide() ? 4 : 2;
  const actionsOf = ({ roomId }: SceneRecord) => sceneActions({ roomId });

  const openBatch = ({ canEdit, hideStatus }: SceneRecord) =>
    goTo('DragSortableScreen', {
      dataType: 'scene_list',
      itemDatas: scenes.map((scene) => ({ ...scene, type: UnitType.scene })),
      noToTop: true,
      canSceneEdit: canEdit,
      hideStatus,
    });

  return (
    <PullToRefresh onRefresh={() => withLoading(true, () => refreshScenesCache(true))}>
      <FlashList
        keyboardShouldPersistTaps="handled"
        data={scenes}
        numColumns={columns}
        keyExtractor={({ uuid }) => uuid}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingTop: size(14), paddingHorizontal: size(18), paddingBottom: bottom + size(20) }}
        ListEmptyComponent={<CommonEmptyView type="scene" title={t('NoData_noscene')} onPress={onAdd} style={styles.empty} />}
        renderItem={({ item }) => (
          <View style={styles.cell}>
            {/* The key keeps a running card's animation from passing to the scene that reuses its cell. */}
            <SceneCard key={item.uuid} {...actionsOf(item).ofCard(item)} containerStyle={styles.card} onLongPress={() => openBatch(item)} />
          </View>
        )}
      />
    </PullToRefresh>
  );
}

const useStyles = makeStyles((_, size) => ({
  cell: { paddingHorizontal: size(10), paddingBottom: size(20) },
  card: { width: '100%' },
  empty: { paddingTop: size(160) },
}));
