import { useState } from 'react';
import { deviceListCache } from '#/core/home/devices';
import { useBusValue } from '#/core/events/useBusValue';
import { useIsUnreachable } from '#/core/home/unreachable';
import { useIsDeleted } from '#/core/home/useDevice';
import { kindOf } from '#/device/kinds';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord, SceneRecord } from '#/service/records';
import { BaseDeviceUnit } from './BaseDeviceUnit';
import { bodies } from './bodies';
import { HandlingContext } from './context';
import { createOpener } from './openDevice';

export type UnitListKind = 'home' | 'device' | 'category' | 'scene' | 'scene_list';

/** A record of a room's, a category's or a scene list, as the sorting screen takes it. */
export type ListedRecord = (DeviceRecord & { type: 1 }) | (SceneRecord & { type: 2 });

type Props = {
  device: DeviceRecord;
  /** The kind of list that contains the tile. If given, a long press opens the sorting screen with it, `itemDatas` and `id`. */
  dataType?: UnitListKind;
  itemDatas?: readonly ListedRecord[];
  /** The id of the room or category. */
  id?: string;
  /** Leaves out the room's name, which the list shows already. */
  inRoom?: boolean;
  /** Draws the square tile whatever the kind. */
  isInGroup?: boolean;
  disabledOperation?: boolean;
  /** Without controls, as a preview. */
  still?: boolean;
};

/** A device in any list. It has the size of its kind (`unitSizes`) and no margin. */
export function DeviceUnit({ device: given, dataType, itemDatas, id, inRoom, isInGroup, disabledOperation = false, still }: Props) {
  // A list may hold the record of an earlier answer, so the cached one wins.
  const cached = useBusValue([`device_refresh_${given.uuid}`], () => deviceListCache.get(given.uuid));
  const deleted = useIsDeleted(given.uuid);
  const isUnreachable = useIsUnreachable(given.uuid);
  const device = { ...given, ...cached, ...(inRoom && { desc: '' }), ...(isUnreachable && { online: false }) };
  const [open] = useState(createOpener);

  function sort() {
    if (!dataType) return;
    const { hideStatus } = device;
    goTo('DragSortableScreen', { dataType, itemDatas, id, hideStatus });
  }

  if (deleted) return null;
  const Body = bodies[kindOf(device.pageType).body] ?? BaseDeviceUnit;
  const unit = device.pageType ? <Body key={device.uuid} device={device} /> : null;
  return (
    <HandlingContext value={{ disabled: disabledOperation, still, onPress: () => open(device), onLongPress: sort }}>
      {isInGroup ? <BaseDeviceUnit device={device} plain /> : unit}
    </HandlingContext>
  );
}
