import { required } from '#/core/request/accepted';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { ReplyEnvelope } from '#/service/row';
import type { Candidate } from '#/service/shapes';

/**
 * Offers what the service has for a part. Exactly the part's present devices are ticked, whatever marks the service sends.
 * One that it no longer offers stays.
 */
export async function pickDevices(ask: () => Promise<ReplyEnvelope<{ list?: Candidate[] }>>, present: readonly Candidate[] = []) {
  const choice = await selectRecords({
    notshowCategory: true,
    selectedValue: present.map(({ uuid }) => uuid),
    fetchAllData: async () => ((await required(ask())).list ?? []).map((device) => ({ ...device, selected: false })),
  });
  if (!choice) return undefined;
  const { rows, ids } = choice;
  return [...present.filter(({ uuid }) => ids.includes(uuid) && !rows.some((row) => row.uuid === uuid)), ...rows];
}

export const without = (devices: readonly Candidate[] = [], uuid: string) => devices.filter((device) => device.uuid !== uuid);
