import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import { AppGrid } from '#/screen/Device/panel/Player/shared/AppGrid';
import { appsQuestion } from '#/screen/Device/panel/Player/shared/apps';
import { FunEditorFrame } from '../FunEditorFrame';
import type { FunEditorProps } from '../request';
import { useDraft } from './useDraft';

/** The app that a video player is to start. */
export default function AppPicker(editor: FunEditorProps) {
  const t = useText();
  const draft = useDraft(editor, editor.funVal ?? '', '请选择');
  const { data, loading, reload } = useHostAnswer(editor.deviceId, appsQuestion);

  function content() {
    if (!data) return <NotLoaded loading={loading} reload={() => void reload()} />;
    if (data.length === 0) return <CommonEmptyView type="common" title={t('no_data')} />;
    return <AppGrid apps={data} chosen={draft.value} onPress={({ packeName, appName = '' }) => draft.choose(packeName, appName)} />;
  }
  return (
    <FunEditorFrame fills saveText={t('ok1')} onSave={() => draft.confirm()}>
      {content()}
    </FunEditorFrame>
  );
}
