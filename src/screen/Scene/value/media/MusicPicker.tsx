import { useDevice } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import type { HostChoices } from '#/screen/Device/music/shared/choice';
import { choicesOf } from '#/screen/Device/music/shared/hosts';
import { SongChoice } from '#/screen/Device/music/shared/SongChoice';
import { FunEditorFrame } from '../FunEditorFrame';
import { PickFrame } from '../PickFrame';
import { fieldsOf, type FunEditorProps } from '../request';
import { useDraft } from './useDraft';

/** What a music host is to play. */
export default function MusicPicker(editor: FunEditorProps) {
  const device = { ...useDevice(editor.deviceId), uuid: editor.deviceId };
  const host = choicesOf(device.pageType);
  return host ? <HostPicker editor={editor} device={device} host={host} /> : null;
}

function HostPicker({ editor, device, host }: { editor: FunEditorProps; device: DeviceRecord; host: HostChoices }) {
  const t = useText();
  const { funVal = '', isPage, close } = editor;
  const isChoice = !host.markOf || !!host.markOf(fieldsOf(funVal));
  const draft = useDraft(editor, isChoice ? funVal : '', host.missing);
  const library = <SongChoice device={device} host={host} value={funVal} onChoose={({ write, name }) => draft.chooseWrite(write, name)} />;
  return isPage ? (
    <PickFrame title={t('combined_select_song')} onCancel={close} onOk={() => draft.confirm()}>
      {library}
    </PickFrame>
  ) : (
    <FunEditorFrame fills saveText={t('ok1')} onSave={() => draft.confirm()}>
      {library}
    </FunEditorFrame>
  );
}
