import { useState, type ReactNode } from 'react';
import { toggled } from '#/common/input/toggled';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import type { MainPageUnit } from '#/service/main';
import { useScreenScale } from '#/theme/useScreenScale';
import { unitCards, type CardKind } from '../grid/cards';
import { MasonryDragSortGrid } from '../grid/MasonryDragSortGrid';

type Props = {
  title: string;
  /** The ids that are ticked at the start. */
  ticked: readonly string[];
  /** All that can be chosen. They are of one type. */
  units: readonly MainPageUnit[];
  /** Those that the open tab shows, and the tabs above them. */
  shown?: readonly MainPageUnit[];
  tabs?: ReactNode;
  /** Stands in the list's place while that is not known. */
  waiting?: ReactNode;
  onChoose: (units: MainPageUnit[]) => Promise<unknown>;
};

const cardsById: CardKind<MainPageUnit> = { ...unitCards, keyOf: ({ uuid }) => uuid };

/** The page on which rooms or categories are ticked. */
export function UnitPicker({ title, units, shown = units, tabs, waiting, ticked, onChoose }: Props) {
  const t = useText();
  const { bottom } = useScreenScale();
  const [ticks, setTicks] = useState(ticked);

  function complete() {
    const chosen = units.filter(({ uuid }) => ticks.includes(uuid));
    if (chosen.length === 0) toast(t('select_data_first'), 'center');
    else void onChoose(chosen);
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
