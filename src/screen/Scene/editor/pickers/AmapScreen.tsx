import { useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { EditorScroll } from '../sections/EditorScroll';
import { draftOf, invalidField, placeOf } from './place';
import { PlaceForm } from './PlaceForm';

/** Edits a location trigger. */
export default function AmapScreen({ params }: { params: ParamsOf<'AmapScreen'> }) {
  const t = useText();
  const item = params.data;
  const [draft, setDraft] = useState(() => draftOf(item));
  useUnsavedDraft(draft);
  const answer = useAnswer<'AmapScreen'>();

  function save() {
    const invalid = invalidField(draft);
    if (invalid) toast(t('check_value_named', { name: t(invalid) }));
    else void answer({ ...item, ...placeOf(draft), iconIndex: 'scene_location' });
  }
  useHeader({ onRight: save });

  return (
    <EditorScroll>
      <PlaceForm draft={draft} onChange={(fields) => setDraft({ ...draft, ...fields })} />
    </EditorScroll>
  );
}
