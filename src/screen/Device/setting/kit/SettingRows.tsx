import { isValidElement, useEffect, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { hiddenPicker } from '#/common/ask/picker';
import { toast } from '#/common/ask/toast';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingCard, SettingList, type Absent, type SettingGroup } from '#/common/list/SettingList';
import { checkTrueOrFalse } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { checkHasFun } from '#/device/funs';
import type { DeviceRecord } from '#/service/records';
import { askRow } from './askRow';
import type { Row, RowGroup, WritingRow } from './rows';
import { writeSetting, type Source } from './write';

type Owner = { device: Partial<DeviceRecord>; source?: Source };
type Props = Owner & { /** An element draws cards of its own. */ groups: readonly (RowGroup | ReactElement | Absent)[] };

const isElement = (thing: object): thing is ReactElement => isValidElement(thing);

function useCards({ groups, ...owner }: Props): (SettingGroup | ReactElement | Absent)[] {
  // A wheel that outlived its rows would write for a screen that is gone.
  useEffect(() => hiddenPicker, []);

  function draw(row: Row) {
    if (!row || isElement(row)) return row;
    if (row.needs && !checkHasFun(owner.device, row.needs)) return null;
    return row.kind ? <Writing row={row} {...owner} /> : row;
  }
  return groups.map((group) => (!group || isElement(group) ? group : { ...group, rows: group.rows.map(draw) }));
}

/** The cards of a settings section, from rows as data. */
export function SettingRows(props: Props) {
  return useCards(props).map((card, index) => <Card key={index} card={card} />);
}

const Card = ({ card }: { card: SettingGroup | ReactElement | Absent }) => (!card || isElement(card) ? card : <SettingCard {...card} />);

/** The same as the scrolling body of a whole page. The children are its buttons. */
export function SettingRowsPage({ children, ...props }: Props & { children?: ReactNode }) {
  return <SettingList groups={useCards(props)}>{children}</SettingList>;
}

function valueText(row: WritingRow, current: string) {
  if (row.kind === 'choice') return row.options.find(({ value }) => value === current)?.label;
  if (row.kind === 'text') return row.secret && current ? '******' : current;
}

function Writing({ row, device, source }: Owner & { row: WritingRow }) {
  const { write: road, done } = row;
  const live = useFun(device, 'fun' in road ? road.fun : '').value;
  const property = 'property' in road ? road.property : 'config' in road ? road.config : undefined;
  const current = String(row.current ?? (property ? (device.properties?.[property] ?? '') : live));
  const isWriting = useRef(false);
  // A flipped switch keeps its new position until the write is refused, or its source has been loaded again.
  const [flip, setFlip] = useState<{ on: boolean; accepted?: true }>();
  if (flip?.accepted && !source?.loading) setFlip(undefined);

  async function write(value: string, on?: boolean) {
    if (isWriting.current) return;
    isWriting.current = true;
    if (on !== undefined) setFlip({ on });
    const accepted = await writeSetting(device.uuid ?? '', road, value);
    isWriting.current = false;
    const reloads = accepted && !('fun' in road);
    setFlip(reloads && on !== undefined ? { on, accepted } : undefined);
    if (reloads) source?.reload();
    if (accepted && done) toast(...done);
  }

  if (row.kind !== 'switch')
    return <ListSettingItem {...row} value={row.value ?? valueText(row, current)} onPress={() => void askRow(row, current, write)} />;
  const inverse = row.inverse ?? false;
  const on = flip?.on ?? checkTrueOrFalse(current) !== inverse;
  return <ListSettingItem {...row} toggle={{ value: on, onChange: (next) => write(String(next !== inverse), next) }} />;
}
