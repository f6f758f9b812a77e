import { useState } from 'react';
import { InputCell } from '#/common/list/cells/InputCell';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { FunEditorFrame } from './FunEditorFrame';
import type { FunEditorProps } from './request';

export default function TextValueEditor({ funVal = '', save }: FunEditorProps) {
  const t = useText();
  const [text, setText] = useState(funVal);
  return (
    <FunEditorFrame onSave={() => (text ? save(text, text) : toast(t('please_enter'), 'center'))}>
      <InputCell value={text} onChange={setText} />
    </FunEditorFrame>
  );
}
