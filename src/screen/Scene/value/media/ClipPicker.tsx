import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { playCommand } from '#/device/playerPlay';
import { useText } from '#/locales/text';
import { clipKinds, loadParts, showsPictures } from '#/screen/Films/shared/clips';
import { ClipSearch } from '#/screen/Films/shared/ClipSearch';
import { shownParts } from '#/screen/Films/shared/partFacts';
import { PartSheet } from '#/screen/Films/shared/PartSheet';
import type { MovieClip, MoviePart } from '#/service/dodad';
import { PickFrame } from '../PickFrame';
import { fieldsOf, textOf, type FunEditorProps } from '../request';
import { useDraft } from './useDraft';

/** The part of a clip that a video player is to start. */
export default function ClipPicker(editor: FunEditorProps) {
  const t = useText();
  const { deviceId, funVal = '', close } = editor;
  const draft = useDraft(editor, textOf(fieldsOf(funVal).cp_id) ? funVal : '', '请选择');
  const [type, setType] = useState(clipKinds[0]!.type);
  const [opened, setOpened] = useState<{ name: string; parts: readonly MoviePart[] }>();
  const [showsParts, showParts] = useState(false);
  const chosen = fieldsOf(draft.value);

  async function open({ clipId, name = '' }: MovieClip) {
    // The request shows its own failure.
    const answer = await loadParts(clipId, { loading: true }).catch(() => undefined);
    if (!answer) return;
    setOpened({ name, parts: shownParts(answer.list) });
    showParts(true);
  }
  function choose(part: MoviePart) {
    draft.chooseWrite(playCommand.clip(part)[0]!, opened?.name ?? '');
    showParts(false);
  }

  return (
    <PickFrame title={t('选择正片')} onCancel={close} onOk={() => draft.confirm()}>
      <ChipRow
        name={t('movie')}
        options={clipKinds.map((kind) => ({ value: String(kind.type), label: t(kind.label) }))}
        chosen={String(type)}
        onPress={(value) => setType(Number(value))}
      />
      <ClipSearch
        deviceId={deviceId}
        vodTypeId={type}
        choosing={{ opensParts: true, chosenId: textOf(chosen.cp_id), onPress: (clip) => void open(clip) }}
      />
      <PartSheet
        still
        visible={showsParts}
        onClose={() => showParts(false)}
        parts={opened?.parts ?? []}
        currentId={textOf(chosen.cp_partid)}
        byPicture={showsPictures(type)}
        onPress={choose}
      />
    </PickFrame>
  );
}
