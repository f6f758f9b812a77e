import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { SceneIcon } from '#/common/display/icons';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { Card } from '#/common/list/Card';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useExistingScenes, useScene } from '#/core/home/scenes';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { required } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { bridge } from '#/platform/bridges';
import { SiriButton } from '#/platform/SiriButton';
import { isFiltering, narrowed, noFilter } from '#/screen/Pick/rooms/filter';
import { askFilter } from '#/screen/Pick/rooms/RoomCategoryFilterModal';
import type { SceneRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';

const loadScenes = async (options: LoadOptions) =>
  ((await required(ServiceApi.getClickSceneList({}, options))).lstScene ?? []).filter(({ canControl }) => canControl === true);

/** Gives a scene a voice shortcut. From the button on, Siri does the rest. */
export default function SiriShortCutScreen() {
  const t = useText();
  const { data, loading, reload, refresh } = useLoad(loadScenes, [], { shows: 'scenes' });
  const scenes = useExistingScenes(data ?? []);
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState(noFilter);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  const chooseRooms = async () => setFilter((await askFilter(filter, { showCategory: false })) ?? filter);
  return (
    <PageBody>
      <SearchFilterBar
        placeholderText={t('enter_scene_name')}
        searchEnd={setSearch}
        filtering={isFiltering(filter)}
        select={() => void chooseRooms()}
      />
      <PullToRefresh onRefresh={refresh}>
        <FlatList
          keyboardShouldPersistTaps="handled"
          data={narrowed(scenes, filter, search)}
          keyExtractor={({ uuid }) => uuid}
          ListEmptyComponent={<CommonEmptyView type="scene" title={t('NoData_noscene')} />}
          renderItem={({ item }) => <SceneRow listed={item} />}
        />
      </PullToRefresh>
    </PageBody>
  );
}

function SceneRow({ listed }: { listed: SceneRecord }) {
  const styles = useStyles();
  const { uuid } = listed;
  const { name = '', desc, iconIndex } = useScene(uuid, listed);
  const { scheme } = useTheme();
  return (
    <Card style={styles.row}>
      <SceneIcon name={iconIndex?.toString()} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {desc ? (
          <Text numberOfLines={1} style={styles.desc}>
            {desc}
          </Text>
        ) : null}
      </View>
      <View style={styles.siri}>
        <SiriButton
          dark={scheme === 'dark'}
          sceneId={uuid}
          sceneName={name}
          onPress={() => bridge('SiriBridge')?.presentShortcut?.(uuid, name)}
        />
      </View>
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: {
    minHeight: size(130),
    paddingVertical: size(15),
    paddingRight: size(20),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(20),
  },
  words: { flex: 1, gap: size(6) },
  name: { fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
  siri: { width: size(300), height: 50 },
}));
