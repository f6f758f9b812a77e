import { View } from 'react-native';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { SceneTimeItem } from '#/service/ai.types';
import { useLook } from '#/theme/theme';
import { colors } from '../colors';
import type { ItemList } from '../form/lists';
import { repeatText, timeTitle, timesText } from '../time/texts';
import { ItemRow, useCopyAndDelete } from './ItemRow';

/** A schedule or an effective period. */
export function SceneTimeRow({ entry, list }: { entry: SceneTimeItem; list: ItemList<SceneTimeItem> }) {
  const t = useText();
  const { theme, size } = useLook(colors);
  const keys = useCopyAndDelete(list, entry);
  const name = timesText(t, entry);
  const edit = () =>
    goTo('AutoSceneLimitTimeSelectScreen', {
      item: entry,
      title: t(timeTitle(entry.valType)),
      save: (edited) => list.update(entry, edited),
    });
  return (
    <ItemRow
      wide
      name={name}
      desc={repeatText(t, entry)}
      icon={<AppIcon name="scene_timing_plan" size={size(60)} color={theme.timeKind} />}
      keys={keys}
      onPress={edit}
    >
      <View style={{ justifyContent: 'center' }}>
        <ToggleSwitch name={name} value={entry.timeStatus === 1} onValueChange={(on) => list.update(entry, { timeStatus: Number(on) })} />
      </View>
    </ItemRow>
  );
}
