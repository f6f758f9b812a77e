/*
 * Feeds ExtrasSheet from the dishwasher's state: the mode gives the programme, and each changed
 * extra goes back through `setExtra`. A mode without a programme renders nothing.
 */
import { programmeOf } from '#/device/appliance/dishwasher';
import { useText } from '#/locales/text';
import type { Opened } from '../../kit/PanelSheet';
import { ExtrasSheet } from './ExtrasSheet';
import type { useDishwasher } from './useDishwasher';

type Props = Opened & { dishwasher: ReturnType<typeof useDishwasher>; onStart: () => void };

/** The extra functions of the chosen programme, which can be started from here. */
export function DishwasherExtras({ dishwasher: { device, mode, extras, setExtra }, onStart, ...opened }: Props) {
  const t = useText();
  const programme = programmeOf(mode);
  // The sheet closes first and does not wait for the outcome of `onStart`.
  function start() {
    opened.onClose();
    onStart();
  }
  return programme ? (
    <ExtrasSheet
      {...opened}
      device={device}
      programme={programme}
      extras={extras}
      onExtra={setExtra}
      units={{ hour: t('时'), min: t('分') }}
      okText={t('启动')}
      cancelText={t('取消')}
      onOk={start}
    />
  ) : null;
}
