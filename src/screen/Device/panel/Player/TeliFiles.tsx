import { pickPositions } from '#/common/ask/pickPositions';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useHostAnswer } from '#/core/music/useHostAsk';
import { list, table, text } from '#/core/request/readers';
import { useText, type TextKey } from '#/locales/text';
import { usePageDevice } from '../../page/context';

const rows: { title: TextKey; funNo: string; whole?: true }[] = [
  { title: 'play_designated_file', funNo: 'play_file' },
  { title: 'loop_play_designated_file', funNo: 'loop_play_file' },
  { title: 'once_play_designated_file', funNo: 'play_file_once' },
  { title: 'play_designated_list', funNo: 'play_list', whole: true },
  { title: 'loop_play_designated_list', funNo: 'loop_play_list', whole: true },
];

const question = {
  announce: 'syncresource',
  silent: true,
  request: { directory: 1, index: 0, total: 30 },
  parse: (answer: string) => Object.entries(table(list(text))(checkParseJson(answer)) ?? {}),
};

/** Plays one file of the player's storage, or a whole folder. */
export function TeliFiles() {
  const t = useText();
  const { uuid } = usePageDevice();
  const { data: folders = [] } = useHostAnswer(uuid, question);

  async function play(funNo: string, whole?: boolean) {
    if (folders.length === 0) return;
    const names = folders.map(([name]) => name);
    if (whole) {
      const [row = -1] = (await pickPositions(t('combined_select_list'), [0], names)) ?? [];
      if (names[row] !== undefined) applyWrites(uuid, [{ funNo, value: names[row] }]);
      return;
    }
    const wheels = folders.map(([name, files]) => ({ [name]: files }));
    const [row = -1, place = -1] = (await pickPositions(t('combined_select_file'), [0, 0], wheels)) ?? [];
    const [directory, files] = folders[row] ?? [];
    const file = files?.[place];
    // An empty folder has nothing to play.
    if (file !== undefined) applyWrites(uuid, [{ funNo, value: JSON.stringify({ directory, file }) }]);
  }

  return (
    <Card>
      {rows.map(({ title, funNo, whole }, index) => (
        <ListSettingItem key={funNo} title={t(title)} topLine={index > 0} onPress={() => void play(funNo, whole)} />
      ))}
    </Card>
  );
}
