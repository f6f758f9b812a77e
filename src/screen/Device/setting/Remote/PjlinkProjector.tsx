import { checkHasFun } from '#/device/funs';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { setOfferedValues } from '../kit/FunLimits';
import { headingRow, type Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';

/** By the first character of a source's code. The second is the input's number. */
const inputClasses: Partial<Record<string, string>> = { 1: 'RGB', 2: 'VIDEO', 3: 'DIGITAL', 4: 'STORAGE', 5: 'NETWORK', 6: 'INTERNAL' };

/** The names of a projector's inputs. */
export default function PjlinkProjector() {
  const t = useText();
  const { device } = useSettings();
  if (!checkHasFun(device, 'source')) return null;
  const names = device.mapFunValShowNames?.source ?? {};

  const rows = Object.entries(names).map(([code, name]): Row => ({
    kind: 'text',
    as: 'screen',
    title: (inputClasses[code[0] ?? ''] ?? '') + (code[1] ?? ''),
    prompt: t('combined_input_source_name'),
    placeholder: t('please_enter'),
    current: name,
    // All names are written together.
    write: { service: (typed) => setOfferedValues(device, 'source', { ...names, [code]: typed }) },
    done: [t('modify_success_tip')],
  }));
  return <SettingRows device={device} groups={[{ rows: [headingRow(t('combined_input_source_range')), ...rows] }]} />;
}
