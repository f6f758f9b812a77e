import { useState } from 'react';
import { CommonCell } from '#/common/list/cells/CommonCell';
import { InputCell } from '#/common/list/cells/InputCell';
import { SliderCell } from '#/common/list/cells/SliderCell';
import { toast } from '#/common/overlay/toast';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { checkParseFloat, checkParseInt } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getSystemLanguage } from '#/locales/language';
import { useText } from '#/locales/text';
import type { JsonConfigItem } from '#/service/ai.types';
import { FunEditorFrame } from '../FunEditorFrame';
import { fieldsOf, textOf, type FunEditorProps } from '../request';
import { askOption, askSeconds, nameOf } from './askField';
import { isChoice, resultOf, roundedFor, valuesOf } from './jsonConfig';

const MAX_FADE_MINUTES = 60;

/** A value whose fields the service describes. It can't be saved without that description, which would empty it. */
export default function JsonConfigValueEditor({ deviceId, funNo, funVal, save }: FunEditorProps) {
  const t = useText();
  const [held, setHeld] = useState(() => fieldsOf(funVal));
  const { data, loading, reload } = useLoad(() => ServiceApi.getDeviceActFunJsonConfig({ funNo, resultId: deviceId }));
  const fields = data?.vals ?? [];
  const values = valuesOf(fields, held);

  function confirm() {
    if (!data || fields.length === 0) return toast(t(loading ? 'loading_tip' : 'loadFailed'), 'center');
    const result = resultOf(data, held, getSystemLanguage());
    if (result) save(result.value, result.valueName, result.valI18nKey);
    else toast(t('combined_please_select_function'), 'center');
  }

  return (
    <FunEditorFrame onSave={confirm}>
      {loading ? <CommonListLoading /> : null}
      {!loading && fields.length === 0 ? <LoadFailed retry={reload} /> : null}
      {fields
        .filter(({ hide }) => !hide)
        .map((field) => (
          <FieldRow
            key={field.key}
            field={field}
            value={textOf(values[field.key])}
            onChange={(value) => setHeld((now) => ({ ...now, [field.key]: value }))}
          />
        ))}
    </FunEditorFrame>
  );
}

function FieldRow({ field, value, onChange }: { field: JsonConfigItem; value: string; onChange: (value: string | number) => void }) {
  const t = useText();
  const { key, keyName: title = '', readOnly } = field;
  const valType = field.valType ?? 0;
  const store = (next: string | number | undefined) =>
    next !== undefined && onChange(typeof next === 'number' ? roundedFor(field, next) : next);

  if (isChoice(field)) {
    const options = Object.entries(field.vals ?? {});
    return (
      <CommonCell
        title={title}
        value={value ? nameOf(options, value) : t('select')}
        onPress={() => void askOption(title, options, value).then(store)}
      />
    );
  }
  if (valType === 3) return <InputCell title={title} value={value} onChange={onChange} />;
  if (valType !== 4) return null;
  if (key === 'fadetime') {
    const seconds = Math.min(60 * MAX_FADE_MINUTES, Math.max(0, checkParseInt(value)));
    return (
      <CommonCell
        title={title}
        value={joinWords(Math.floor(seconds / 60), t('min_desc'), seconds % 60, t('second'))}
        disabled={readOnly}
        onPress={() => void askSeconds(title || t('select_time'), seconds, MAX_FADE_MINUTES).then(store)}
      />
    );
  }
  const range = { min: field.minVal ?? 0, max: field.maxVal || 100, step: field.step || 1 };
  return <SliderCell title={title} value={checkParseFloat(value)} range={range} disabled={readOnly} onPreview={store} onSend={store} />;
}
