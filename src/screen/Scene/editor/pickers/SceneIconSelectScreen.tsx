import { IconGrid } from '#/common/list/IconGrid';
import { getSceneColor } from '#/img/scenes';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { sceneIcons } from './sceneIcons';

export default function SceneIconSelectScreen({ params }: { params: ParamsOf<'SceneIconSelectScreen'> }) {
  const t = useText();
  const answer = useAnswer<'SceneIconSelectScreen'>();
  return (
    <IconGrid
      name={t('select_icon')}
      icons={sceneIcons.map(([icon, label]) => ({ icon, label: t(label) }))}
      chosen={params.iconIndex}
      color={({ icon }) => getSceneColor(icon)}
      onPress={({ icon }) => void answer(icon)}
    />
  );
}
