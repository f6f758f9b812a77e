import { CommonCell } from '#/common/list/cells/CommonCell';
import { NotLoaded } from '#/common/page/NotLoaded';
import { joinWords } from '#/core/format/words';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import { filesQuestion, pickFile, pickFolder } from '#/screen/Device/panel/Player/shared/files';
import { FunEditorFrame } from '../FunEditorFrame';
import { fieldsOf, textOf, type FunEditorProps } from '../request';
import { useDraft } from './useDraft';

const wholeFolder = ['play_list', 'loop_play_list'];

/** The file or folder of its storage that a device is to play. */
export default function FilePicker(editor: FunEditorProps) {
  const t = useText();
  const { deviceId, funNo, funVal = '' } = editor;
  const takesFolder = wholeFolder.includes(funNo);
  const isChoice = takesFolder || Object.keys(fieldsOf(funVal)).length > 0;
  const draft = useDraft(editor, isChoice ? funVal : '', takesFolder ? 'combined_please_select_list' : 'combined_please_select_file');
  const { data: folders, loading, reload } = useHostAnswer(deviceId, filesQuestion);
  const { directory, file } = fieldsOf(draft.value);
  const current = { directory: textOf(directory), file: textOf(file) };

  const nameOf = (value: string, { directory: value1, file: value2 } = current) =>
    takesFolder
      ? joinWords(t('list1'), value)
      : t('combined_list_value1_file_value2', { value1: joinWords('', value1), value2: joinWords('', value2) });

  async function pick() {
    if (!folders) return;
    if (takesFolder) {
      const folder = await pickFolder(folders, draft.value);
      if (folder !== undefined) draft.choose(folder, nameOf(folder));
      return;
    }
    const picked = await pickFile(folders, current);
    if (picked) draft.choose(JSON.stringify(picked), nameOf('', picked));
  }
  return (
    <FunEditorFrame saveText={t('ok1')} onSave={() => draft.confirm(draft.value && nameOf(draft.value))}>
      <CommonCell
        title={t(takesFolder ? 'combined_select_list' : 'combined_select_file')}
        value={draft.value ? nameOf(draft.value) : t('select')}
        disabled={!folders}
        onPress={() => void pick()}
      />
      {folders ? null : <NotLoaded loading={loading} reload={() => void reload()} />}
    </FunEditorFrame>
  );
}
