import { View } from 'react-native';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { SceneTimeItem } from '#/service/ai.types';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';
import type { ItemList } from '../form/lists';
import { repeatText, timeTitle, timesText } from '../time/texts';
import { ItemRow, useCopyAndDelete } from './ItemRow';

/** A schedule or an effective period. */
export function SceneTimeRow({ entry, list }: { entry: SceneTimeItem; list: ItemList<SceneTimeItem> }) {
  const t = useText();
  const { theme, size } = useTheme(colors);
  const keys = useCopyAndDelete(list, entry);
  const name = timesText(t, entry);
  async function edit() {
    const edited = await askScreen('AutoSceneLimitTimeSelectScreen', { item: entry, title: t(timeTitle(entry.valType)) });
    if (edited) list.update(entry, edited);
  }
  return (
    <ItemRow
      wide
      name={name}
      desc={repeatText(t, entry)}
      icon={<AppIcon name="scene_timing_plan" size={size(60)} color={theme.timeKind} />}
      actions={keys}
      onPress={() => void edit()}
    >
      <View style={{ justifyContent: 'center' }}>
        <ToggleSwitch
          name={name}
          value={(entry.timeStatus ?? 1) === 1}
          onValueChange={(on) => list.update(entry, { timeStatus: Number(on) })}
        />
      </View>
    </ItemRow>
  );
}
