import { useRef, useState } from 'react';
import { Wheel, Wheels } from '#/common/input/Wheel';
import { useText } from '#/locales/text';
import { makeStyles, ThemeProvider, useTheme, type Scheme } from '#/theme/theme';
import { DialogToolbar, hex } from './DialogToolbar';
import { chosenOf, columnsAt, positionsOf, turned, wheelKey, type Column, type Entry, type PickerData, type Selected } from './pickerData';
import { Sheet } from './Sheet';
import { emptySlot, show } from './show';
import { wheelName } from './wheelName';

const ROW = 82;

/**
 * Wheels in a sheet at the bottom. Gives the confirmed entries, or undefined. `onSelect` is also called for every turn, and `onCancel` only
 * for the Cancel button, not for a tap beside the sheet. `scheme` is for a page that is not in the app's theme.
 */
export function pickerShow(
  title: string | undefined,
  selectedValue: readonly Selected[],
  pickerData: PickerData,
  scheme?: Scheme,
  onSelect?: (entries: Entry[], confirmed: boolean, positions: number[]) => void,
  onCancel?: (entries: Entry[]) => void,
) {
  function onEvent(event: PickerEvent, columns: Column[]) {
    // A wheel spins on while its sheet leaves.
    if (!layer.isOpen()) return;
    const entries = chosenOf(columns);
    // Closed first: a callback may open the next picker.
    if (event !== 'turn') layer.close(event === 'ok' ? entries : undefined);
    if (event === 'cancel') onCancel?.(entries);
    else onSelect?.(entries, event === 'ok', positionsOf(columns));
  }
  const wheels = <Picker title={title} data={pickerData} start={columnsAt(pickerData, selectedValue)} onEvent={onEvent} />;
  const picker = scheme ? <ThemeProvider scheme={scheme}>{wheels}</ThemeProvider> : wheels;
  const layer = show<Entry[]>(() => picker, { slot: 'picker' });
  return layer.answer;
}

export const hiddenPicker = () => emptySlot('picker');

type PickerEvent = 'turn' | 'ok' | 'cancel';
type Props = { title?: string; data: PickerData; start: Column[]; onEvent: (event: PickerEvent, columns: Column[]) => void };

const shortened = (entry: Entry) => String(entry).replace(/^(.{20}).+/u, '$1…');

function Picker({ title, data, start, onEvent }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme();
  const [columns, setColumns] = useState(start);
  // Two wheels can spin at once and both turn before the next rendering, so the state would lack one of the turns.
  const latest = useRef(start);
  const name = title || t('please_select');

  function turn(wheel: number, position: number) {
    latest.current = turned(data, latest.current, wheel, position);
    setColumns(latest.current);
    onEvent('turn', latest.current);
  }

  return (
    <Sheet
      name={name}
      header={<DialogToolbar title={title} onCancel={() => onEvent('cancel', latest.current)} onOk={() => onEvent('ok', latest.current)} />}
      style={styles.sheet}
    >
      <Wheels ground={hex(theme.pickerBg)} rowHeight={ROW}>
        {columns.map(({ entries, position }, wheel) => (
          <Wheel
            key={wheelKey(data, columns, wheel)}
            name={wheelName(name, columns, wheel, t)}
            rows={entries.map(shortened)}
            value={position}
            rowHeight={ROW}
            onChange={(index) => turn(wheel, index)}
          />
        ))}
      </Wheels>
    </Sheet>
  );
}

const useStyles = makeStyles((theme) => ({
  sheet: { backgroundColor: hex(theme.pickerBg) },
}));
