import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useQueryKey } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import { makeStyles } from '#/theme/theme';
import { readParams, type Opening } from './form/load';
import { newSubState } from './form/newItems';
import { sceneKindOf } from './form/sceneKinds';
import { useSaveScene } from './form/useSaveScene';
import { useSceneForm } from './form/useSceneForm';
import { EditorScroll } from './sections/EditorScroll';
import { Sections } from './sections/Sections';

export default function AddSceneScreen({ params }: { params: ParamsOf<'AddSceneScreen'> }) {
  const opening = readParams(params);
  const key = useQueryKey([opening.sceneId, opening.sceneType, opening.tempId, opening.isCopy]);
  return <Editor key={key} opening={opening} />;
}

function Editor({ opening }: { opening: Opening }) {
  const styles = useStyles();
  const t = useText();
  const { form, store, loaded, isEdited, ready, failed, reload } = useSceneForm(opening);
  const { save, saving } = useSaveScene(store, form, opening, loaded);
  // A copy has no settings yet. Those of the original would change that one.
  useHeader({ title: opening.isCopy ? t('copy_scene') : undefined, showSettings: !!opening.sceneId && !opening.isCopy });
  useUnsavedChanges(isEdited);

  if (!ready) return <NotLoaded loading={!failed} reload={reload} />;

  const { sceneId, sceneType, tempId, structId } = form;
  const { subStates } = sceneKindOf(sceneType);
  const addState = () => store.set({ children: [...store.get().children, newSubState()] });
  return (
    <EditorScroll>
      {/* A change made while the request is under way would be lost when the editor closes. */}
      <View inert={saving} style={saving && styles.locked}>
        <Sections form={form} store={store} scene={{ sceneId, sceneType, tempId, structId }} opening={opening} />
      </View>
      <View style={styles.buttons}>
        {subStates ? (
          <Button small kind="quiet" label={`+ ${t('combined_add_status')}`} disabled={saving} style={styles.half} onPress={addState} />
        ) : null}
        <Button small={subStates} label={t('save')} disabled={saving} dimmed={saving} style={subStates && styles.half} onPress={save} />
      </View>
    </EditorScroll>
  );
}

const useStyles = makeStyles((_, size) => ({
  locked: { pointerEvents: 'none' },
  buttons: { marginTop: size(50), flexDirection: 'row', justifyContent: 'center', gap: size(60) },
  half: { width: size(280), alignSelf: 'stretch' },
}));
