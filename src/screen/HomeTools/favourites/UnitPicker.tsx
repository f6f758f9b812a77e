import { useRef, useState, type ReactNode } from 'react';
import { toast } from '#/common/ask/toast';
import { toggled } from '#/common/input/toggled';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import type { MainPageUnit } from '#/service/main';
import { useScreenScale } from '#/theme/useScreenScale';
import { unitCards, type CardKind } from '../grid/cards';
import { MasonryDragSortGrid } from '../grid/MasonryDragSortGrid';
import { listParam } from '../order/arrange';
import type { UnitPicking } from '../routes';

type Props = UnitPicking & {
  title: string;
  /** All that can be chosen. They are of one type. */
  units: readonly MainPageUnit[];
  /** Those that the open tab shows, and the tabs above them. */
  shown?: readonly MainPageUnit[];
  tabs?: ReactNode;
  /** Stands in the list's place while that is not known. */
  waiting?: ReactNode;
};

const cardsById: CardKind<MainPageUnit> = { ...unitCards, keyOf: ({ uuid }) => uuid };

/** The page on which rooms or categories are ticked. */
export function UnitPicker({ title, units, shown = units, tabs, waiting, selectedValue, onComplete }: Props) {
  const t = useText();
  const { bottom } = useScreenScale();
  const leave = useLeave();
  const isDone = useRef(false);
  const [ticks, setTicks] = useState(listParam(selectedValue));

  function complete() {
    const chosen = units.filter(({ uuid }) => ticks.includes(uuid));
    if (chosen.length === 0) return toast(t('select_data_first'), 'center');
    if (isDone.current) return;
    isDone.current = true;
    onComplete?.(chosen);
    leave();
  }

  return (
    <BasePage headerTitle={title} headerRight={[{ text: t('确定'), onPress: complete }]}>
      {tabs}
      {waiting ??
        (shown[0] ? (
          <MasonryDragSortGrid
            // Another tab begins at its top.
            key={shown[0].uuid}
            kind={cardsById}
            dataSource={shown}
            ticks={ticks}
            below={bottom}
            onClickItem={({ uuid }) => setTicks((now) => toggled(now, uuid))}
          />
        ) : (
          <CommonEmptyView type="device" title={t('no_data')} />
        ))}
    </BasePage>
  );
}
