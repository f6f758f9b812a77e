// Rows that several music hosts have.
import { toast } from '#/common/overlay/toast';
import { useDevice } from '#/core/home/useDevice';
import { useFunChange } from '#/core/home/useFunChange';
import { useDeviceFunValMap } from '#/core/home/values';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { plainOptions, type ChoiceRow, type CommandRow, type TextRow } from '../kit/rows';

const SYNCHRONIZING = 1;
const COMPLETED = 2;

/** Starts a sync of the host's library. A toast tells when one has ended. */
export function useSyncRow(): CommandRow {
  const t = useText();
  const deviceId = useSettings().device.uuid;
  const status = Number(useDeviceFunValMap(deviceId).syncstatus);
  useFunChange(deviceId, 'syncstatus', (next) => Number(next) === COMPLETED && toast(t('sync_successful')));
  return {
    kind: 'command',
    title: t('synv_status'),
    value: t(status === COMPLETED ? 'sync_completed' : 'synchronizing'),
    sends: JSON.stringify({ type: 'local' }),
    write: { fun: 'syncResource', hold: true },
    done: [t(status === SYNCHRONIZING ? 'combined_synchronizing_please_wait' : 'sync_tip')],
  };
}

/** How loud the host speaks messages, from 1. */
export function useBroadcastRow(loudest = 100): ChoiceRow {
  const t = useText();
  const { properties } = useDevice(useSettings().device.uuid, true);
  return {
    kind: 'choice',
    as: 'wheel',
    title: t('broadcast_vol'),
    options: plainOptions(Array.from({ length: loudest }, (_, index) => index + 1)),
    current: properties?.broadcast_vol || '100',
    write: { property: 'broadcast_vol' },
  };
}

export function useWakeWordsRow(): TextRow {
  const t = useText();
  const words = useDeviceFunValMap(useSettings().device.uuid).wakeup_words;
  return {
    kind: 'text',
    as: 'screen',
    title: t('wakeup_words'),
    prompt: t('combined_modifywakeup_words'),
    placeholder: t('please_enter'),
    value: words ?? t('default_wakeup_words'),
    check: (text) => (/^[\u4E00-\u9FA5]+$/.test(text) ? undefined : t('contains_non_chinese_characters')),
    write: { fun: 'wakeup_words', hold: false, forAdmins: true },
  };
}
