import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { DragFloatButton } from '#/common/button/DragFloatButton';
import { Press } from '#/common/button/Press';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { PageBody } from '#/common/page/PageBody';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { addListener } from '#/core/events/bus';
import { flag } from '#/core/request/readers';
import { useSceneList, useSceneListFlags } from '#/core/home/scenes';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { isFiltering, noFilter } from '#/screen/Pick/rooms/filter';
import { askFilter } from '#/screen/Pick/rooms/RoomCategoryFilterModal';
import { makeStyles, useTheme } from '#/theme/theme';
import { scenesOfTab } from './sceneFilter';
import { reloadScenes, SceneGrid } from './SceneGrid';
import { useAddButtonTop } from './useAddButtonTop';

const MANUAL = 0;
const AUTOMATIC = 1;

/** All scenes of the home, manual and automatic. */
export default function AllScenePage() {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const top = useAddButtonTop();
  const scenes = useSceneList();
  const flags = useSceneListFlags();
  const authority = useLoad((options) => ServiceApi.getSceneAuth({}, options), [], { retries: true }).data;
  const [tab, setTab] = useState(MANUAL);
  const [showsHidden, setShowsHidden] = useState(false);
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState(noFilter);
  useEffect(reloadScenes, []);
  // A saved scene is in sight when the user comes back.
  useEffect(() => addListener('scene_saved', ({ isManual }) => setTab(isManual ? MANUAL : AUTOMATIC)).remove, []);

  const listsOf = (index: number) => scenesOfTab(scenes, index === MANUAL, { search, roomIds: filter.roomIds });
  const mayAdd = flags.canOperate || flag(authority?.canOperate);
  const add = () => goTo('AddTempleteScreen', { structId: '', clientClick: tab === MANUAL ? 1 : 0 });
  const chooseRooms = async () => setFilter((await askFilter(filter, { showCategory: false })) ?? filter);
  const hasScenes = tab === MANUAL ? scenes.length > 0 : Object.values(listsOf(tab)).some((list) => list.length > 0);

  return (
    <PageBody>
      <SearchFilterBar
        placeholderText={t('enter_scene_name')}
        searchEnd={setSearch}
        filtering={isFiltering(filter)}
        select={() => void chooseRooms()}
      />
      <View style={styles.bar}>
        <View style={styles.tabs}>
          <TabBar names={[t('manual'), t('mode_auto')]} index={tab} onIndex={setTab} />
        </View>
        <Press
          role="checkbox"
          aria-checked={showsHidden}
          hitSlop={size(20)}
          style={[styles.toggle, showsHidden && styles.toggleOn]}
          onPress={() => setShowsHidden(!showsHidden)}
        >
          <Text style={[styles.toggleText, showsHidden && styles.toggleTextOn]}>{t('hide_scene')}</Text>
        </Press>
      </View>
      <Pager
        count={2}
        index={tab}
        onIndex={setTab}
        page={(index) => <SceneGrid scenes={listsOf(index)[showsHidden ? 'hidden' : 'visible']} onAdd={mayAdd ? add : undefined} />}
      />
      {mayAdd && hasScenes ? <DragFloatButton top={top} onClick={add} /> : null}
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { paddingRight: size(28), flexDirection: 'row', alignItems: 'center' },
  tabs: { flex: 1 },
  toggle: {
    height: size(64),
    paddingHorizontal: size(20),
    justifyContent: 'center',
    borderRadius: size(16),
    borderWidth: size(2),
    borderColor: theme.btn3,
  },
  toggleOn: { borderColor: theme.btnDefault },
  toggleText: { fontSize: size(24), color: theme.text9 },
  toggleTextOn: { color: theme.categoryRunOn },
}));
