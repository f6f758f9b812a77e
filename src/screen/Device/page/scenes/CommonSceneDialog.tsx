import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import type { DeviceSceneLists } from '#/service/device';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { SceneCard } from '../../tile/SceneCard';
import { sceneActions } from '../../tile/sceneActions';
import { SceneGrid } from './SceneGrid';
import { SceneTabs } from './SceneTabs';

type Props = {
  /** Only a `canEditScene` of false takes the add button away. */
  sceneData: DeviceSceneLists;
  roomId?: string;
  close: () => void;
};

/** A device's scenes, hidden ones too, for a page without tabs: the content of a `Sheet` 1132 high. */
export function CommonSceneDialog({ sceneData, roomId, close }: Props) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const [manual, setManual] = useState(true);
  const { add, ofCard } = sceneActions({ roomId, close });
  const scenes = (manual ? sceneData.sceneList : sceneData.linkSceneList) ?? [];
  return (
    <View style={[styles.dialog, { marginBottom: -bottom, paddingBottom: bottom }]}>
      <Text role="heading" style={styles.title}>
        {t('scene_list')}
      </Text>
      <SceneTabs value={manual} onChange={setManual} cellWidth={280} />
      {scenes.length > 0 ? (
        <ScrollView contentContainerStyle={styles.list}>
          <SceneGrid columns={2}>
            {scenes.map((scene) => (
              <SceneCard key={scene.uuid} {...ofCard(scene)} disabled containerStyle={styles.card} />
            ))}
          </SceneGrid>
        </ScrollView>
      ) : (
        <CommonEmptyView type="scene" title={t('NoData_noscene')} />
      )}
      {sceneData.canEditScene === false ? null : <Button label={t('添加场景')} onPress={() => add(manual)} style={styles.add} />}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  // Cards lie on it, so it has a colour of its own, down to the sheet's very foot.
  dialog: { flex: 1, paddingTop: size(40), backgroundColor: theme.sceneSheet },
  title: { marginBottom: size(42), textAlign: 'center', fontSize: size(30), fontWeight: '600', color: theme.dialogTitleColor },
  list: { paddingVertical: size(30) },
  add: { marginBottom: size(40) },
  card: { backgroundColor: theme.cardBackground },
}));
