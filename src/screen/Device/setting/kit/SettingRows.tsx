import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { SettingCard, SettingList, type Absent, type SettingGroup } from '#/common/list/SettingList';
import { useDevice } from '#/core/home/useDevice';
import { checkHasFun } from '#/device/funs';
import type { Row, RowGroup } from './rows';
import { propertyOf } from './write';
import { WritingItem, type Owner } from './WritingItem';

type Props = Owner & { /** An element draws cards of its own. */ groups: readonly (RowGroup | ReactElement | Absent)[] };

const isElement = (thing: object): thing is ReactElement => isValidElement(thing);

const showsProperty = (row: Row) => !!row && 'write' in row && row.current === undefined && propertyOf(row.write) !== undefined;

function useCards({ groups, ...owner }: Props): (SettingGroup | ReactElement | Absent)[] {
  // A device's properties don't come with its record.
  useDevice(
    owner.device.uuid,
    groups.some((group) => !!group && 'rows' in group && group.rows.some(showsProperty)),
  );

  function draw(row: Row) {
    if (!row || isElement(row)) return row;
    if (row.needs && !checkHasFun(owner.device, row.needs)) return null;
    return row.kind ? <WritingItem row={row} {...owner} /> : row;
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
