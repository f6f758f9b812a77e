import { askText } from '#/common/overlay/askText';
import { choose } from '#/common/overlay/choose';
import { confirm } from '#/common/overlay/confirm';
import { chooseExplained } from '#/common/overlay/explain';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { askScreen } from '#/navigation/askScreen';
import type { ChoiceRow, CommandRow, RowOption, TextRow } from './rows';

/** One wheel. The answer is found by its position, because two options may have one label. */
export async function turnWheel(title: string, options: readonly RowOption[], current?: string) {
  const labels = options.map(({ label }) => label);
  const start = options.findIndex(({ value }) => value === current);
  return options[(await pickPositions(title, [start], labels))?.[0] ?? -1]?.value;
}

function askChoice({ as, options, title, prompt = title, explain }: ChoiceRow, current: string) {
  if (options.length === 0) return undefined;
  if (as === 'wheel') return turnWheel(prompt, options, current);
  if (as === 'sheet') return choose(prompt, options);
  const cards = options.map(({ label, ...option }) => ({ ...option, title: label }));
  const start = options.find(({ value }) => value === current) ?? options[0];
  return chooseExplained({ name: prompt, desc: explain, options: cards, start: start?.value });
}

/** Gives whether the home accepted the value. */
type Write = (value: string) => Promise<boolean>;

async function editText(row: TextRow, current: string, write: Write) {
  const { as, placeholder, keyboardType, required = true, secret, check, waits } = row;
  const field = { title: row.prompt ?? row.title, value: secret && as === 'screen' ? '' : current, placeholder, keyboardType, required };
  function isValid(text: string) {
    const refusal = check?.(text);
    if (refusal) toast(refusal, 'center');
    return !refusal;
  }
  if (as === 'screen') {
    const accepts = (text: string) => isValid(text) && (!waits || write(text));
    const text = await askScreen('ModifyParamScreen', { ...field, pwd: secret }, { accepts });
    if (text !== undefined && !waits) await write(text);
    return;
  }
  const text = await askText({ ...field, maxLength: row.maxLength });
  if (text !== undefined && isValid(text)) await write(text);
}

/** What a tap on a row does: asks for the new value, and hands it to `write` unless the user backs out. */
export async function askRow(row: ChoiceRow | TextRow | CommandRow, current: string, write: Write) {
  if (row.kind === 'text') return editText(row, current, write);
  if (row.kind === 'command') {
    if (!row.question || (await confirm(row.question))) await write(row.sends ?? 'true');
    return;
  }
  const chosen = await askChoice(row, current);
  if (chosen !== undefined && !(row.onlyChanges && chosen === current)) await write(chosen);
}
