import type { TextKey } from '#/locales/text';
import type { HomeKitCounter, HomeKitSyncResult } from '#/platform/homeKit';
import type { Translate } from '#/screen/Pick/time/texts';

const counters: Record<HomeKitCounter, TextKey> = {
  created: 'homekit_sync_result_created',
  matched: 'homekit_sync_result_matched',
  zoneCreated: 'homekit_sync_result_zone_created',
  zoneAssigned: 'homekit_sync_result_zone_assigned',
  failed: 'homekit_sync_result_failed',
  renamed: 'homekit_sync_result_renamed',
  moved: 'homekit_sync_result_moved',
  skipped: 'homekit_sync_result_skipped',
  synced: 'homekit_sync_result_synced',
  deleted: 'homekit_sync_result_deleted',
  deletedRooms: 'homekit_sync_result_deleted_rooms',
  deletedZones: 'homekit_sync_result_deleted_zones',
};

export function resultText(t: Translate, { success, summary }: HomeKitSyncResult, sent: number) {
  const items = Object.entries(summary ?? {}).flatMap(([name, count]) => {
    // A newer counter may be called as one of our texts is, and otherwise shows its name.
    const label = t(name in counters ? counters[name as HomeKitCounter] : (name as TextKey));
    // A line never ends between a label and its count.
    return count > 0 ? t('homekit_sync_result_item', { label, count }).replaceAll(' ', '\u00a0') : [];
  });
  if (items.length > 0) return items.join(' ');
  return success ? t('homekit_sync_result_done', { count: sent }) : t('sync_failed');
}

export const failuresOf = ({ details }: HomeKitSyncResult) => (details ?? []).filter(({ status }) => status === 'failed');

export const failureList = (t: Translate, result: HomeKitSyncResult) =>
  failuresOf(result)
    .map(({ name, id, message }, index) => `${index + 1}. ${name || id || index + 1}\n${message || t('sync_failed')}`)
    .join('\n\n');

/** A native failure is a text, an error, or a record with iOS's own description. */
export function errorText(error: unknown, otherwise: string) {
  if (typeof error === 'string') return error;
  const { message, userInfo } = Object(error) as { message?: unknown; userInfo?: unknown };
  return String(message || Reflect.get(Object(userInfo), 'NSLocalizedDescription') || otherwise);
}
