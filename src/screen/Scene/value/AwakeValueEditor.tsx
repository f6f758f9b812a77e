import { useState } from 'react';
import { InputCell } from '#/common/list/cells/InputCell';
import { FunEditorFrame } from './FunEditorFrame';
import { fieldsOf, textOf, type FunEditorProps } from './request';

/** Edits the phrase of a wake rule, and keeps the rest of it. */
export default function AwakeValueEditor({ funVal, save }: FunEditorProps) {
  const [rule, setRule] = useState(() => fieldsOf(funVal));
  return (
    <FunEditorFrame onSave={() => save(JSON.stringify(rule), textOf(rule.text))}>
      <InputCell value={textOf(rule.text)} onChange={(text) => setRule({ ...rule, text })} />
    </FunEditorFrame>
  );
}
