import { FlatList, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { PageBody } from '#/common/page/PageBody';
import { useSceneList } from '#/core/home/scenes';
import { triggerScene } from '#/core/home/triggerScene';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import { push } from '#/navigation/goTo';
import type { SceneRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';

/** Copies scenes to their gateway, and removes them from it. */
export default function LogicDistributeSceneSetting() {
  const styles = useStyles();
  return (
    <PageBody>
      <FlatList
        data={useSceneList()}
        keyExtractor={({ uuid }) => uuid}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <SceneRow scene={item} />}
      />
    </PageBody>
  );
}

function SceneRow({ scene: { uuid: sceneId, name = '', sceneType, canEdit, canControl } }: { scene: SceneRecord }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const edit = () => push('AddSceneScreen', { structId: '', sceneId, sceneType, title: t('combined_edit_scene') });
  const buttons = [
    ['execute', canControl, () => triggerScene(sceneId)],
    ['sync', canEdit, () => oneAtATime(() => isAccepted(ServiceApi.syncSceneLogicDistribute({ sceneId })))],
    ['delete', canEdit, () => oneAtATime(() => isAccepted(ServiceApi.clearSceneLogicDistribute({ sceneId })))],
  ] as const;
  return (
    <Card role="group" aria-label={name}>
      <ListSettingItem title={name} onPress={canEdit ? edit : undefined} />
      <View style={styles.buttons}>
        {buttons.map(([label, allowed, onPress]) => (
          <Button
            key={label}
            small
            label={t(label)}
            disabled={!allowed}
            dimmed={!allowed}
            style={styles.button}
            labelStyle={styles.label}
            onPress={onPress}
          />
        ))}
      </View>
    </Card>
  );
}

const useStyles = makeStyles((_, size) => ({
  list: { paddingBottom: size(80) },
  buttons: { paddingRight: size(30), paddingBottom: size(30), flexDirection: 'row', gap: size(20) },
  // A long word takes more of the line than a short one.
  button: { flexGrow: 1, flexShrink: 1, width: 'auto', minWidth: size(150), height: size(80), paddingHorizontal: size(12) },
  label: { fontSize: size(26) },
}));
