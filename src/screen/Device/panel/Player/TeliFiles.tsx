import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { applyWrites } from '#/core/home/control';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { usePageDevice } from '../../page/context';
import { filesQuestion, pickFile, pickFolder } from './shared/files';

const rows: { title: TextKey; funNo: FunKey; whole?: true }[] = [
  { title: 'play_designated_file', funNo: 'play_file' },
  { title: 'loop_play_designated_file', funNo: 'loop_play_file' },
  { title: 'once_play_designated_file', funNo: 'play_file_once' },
  { title: 'play_designated_list', funNo: 'play_list', whole: true },
  { title: 'loop_play_designated_list', funNo: 'loop_play_list', whole: true },
];

/** Plays one file of the player's storage, or a whole folder. */
export function TeliFiles() {
  const t = useText();
  const { uuid } = usePageDevice();
  const { data: folders = [] } = useHostAnswer(uuid, filesQuestion);

  async function play(funNo: FunKey, whole?: boolean) {
    const value = await (whole ? pickFolder(folders) : pickFile(folders));
    if (value) applyWrites(uuid, [{ funNo, value: typeof value === 'string' ? value : JSON.stringify(value) }]);
  }

  return (
    <Card>
      {rows.map(({ title, funNo, whole }, index) => (
        <ListSettingItem key={funNo} title={t(title)} topLine={index > 0} onPress={() => void play(funNo, whole)} />
      ))}
    </Card>
  );
}
