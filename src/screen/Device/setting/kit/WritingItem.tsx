import { useRef, useState } from 'react';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { toast } from '#/common/overlay/toast';
import { checkTrueOrFalse } from '#/core/format/check';
import { isEditRefused } from '#/core/home/rights';
import { useFun } from '#/core/home/useFun';
import type { DeviceRecord } from '#/service/records';
import { askRow } from './askRow';
import type { WritingRow } from './rows';
import { isForAdmins, propertyOf, writeSetting, type Source } from './write';

export type Owner = { device: Partial<DeviceRecord>; source?: Source };

function valueText(row: WritingRow, current: string) {
  if (row.kind === 'choice') return row.options.find(({ value }) => value === current)?.label;
  if (row.kind === 'text') return row.secret && current ? '******' : current;
}

/** A row that writes to the home. It takes no tap while the service hasn't answered its last write. */
export function WritingItem({ row, device, source }: Owner & { row: WritingRow }) {
  const { write: target, done } = row;
  const live = useFun(device, 'fun' in target ? target.fun : 'switch').value;
  const property = propertyOf(target);
  const stored = 'fun' in target ? live : property && device.properties?.[property];
  const current = String(row.current ?? stored ?? '');
  // A setting that the service stores has to be loaded before it can be saved. All others need a device.
  const isStoredByService = 'service' in target || 'everybody' in target;
  const isUnknown = isStoredByService ? row.kind !== 'command' && source?.failed && source.data === undefined : !device.uuid;
  const disabled = row.disabled ?? isUnknown;

  const isRefused = () => isForAdmins(target) && isEditRefused();
  const isWriting = useRef(false);
  // A flipped switch keeps its new position until the write is refused, or its source has been loaded again.
  const [flip, setFlip] = useState<{ on: boolean; accepted?: true }>();
  if (flip?.accepted && !source?.loading && !source?.failed) setFlip(undefined);

  async function write(value: string) {
    // While the service stores a value, the row takes no tap. A device can be sent the next value at once.
    isWriting.current = !('fun' in target);
    const accepted = await writeSetting(device.uuid, target, value);
    isWriting.current = false;
    // Also after a failure: if only the answer was lost, the home has the new value.
    if (!('fun' in target)) source?.reload();
    if (accepted && done) toast(...done);
    return accepted;
  }

  if (row.kind !== 'switch') {
    const ask = () => void (isWriting.current || isRefused() || askRow(row, current, write));
    return <ListSettingItem {...row} disabled={disabled} value={row.value ?? valueText(row, current)} onPress={ask} />;
  }

  const inverse = row.inverse ?? false;
  async function toggle(on: boolean) {
    if (isWriting.current || isRefused()) return;
    // The live value flips by itself, and back if it can't be sent.
    if ('fun' in target) return void write(String(on !== inverse));
    const before = flip;
    setFlip({ on });
    const accepted = await write(String(on !== inverse));
    setFlip(accepted ? { on, accepted } : before);
  }
  const value = flip?.on ?? checkTrueOrFalse(current) !== inverse;
  return <ListSettingItem {...row} disabled={disabled} toggle={{ value, onChange: toggle }} />;
}
