// What a function of a device offers: its range and step, or which of its values.
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { toast } from '#/common/overlay/toast';
import { checkParseFloat } from '#/core/format/check';
import { rebase } from '#/core/format/rebase';
import { applyWrites } from '#/core/home/control';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { adminOnly } from '#/core/home/rights';
import { getCurFunVal } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { checkHasFun, getDeviceFunMaxVal, getDeviceFunMinVal, getDeviceFunStepVal, getDeviceFunValidValsMap } from '#/device/funs';
import { useText, type textNow } from '#/locales/text';
import { signedNumberKeyboard } from '#/platform/keyboard';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { isBeyond, LimitKind, setTempRefusal, type End } from './limits';
import { optionsOf, plainOptions, type TextRow } from './rows';
import { SettingRows } from './SettingRows';
import { tickValues } from './tickValues';
import { reloadDevice } from './write';

/** Sets one limit, and then loads the record that shows it. Rejects when the service refuses. */
export async function setLimit(deviceId: string, funNo: FunKey, kind: keyof typeof LimitKind, val: string) {
  await ServiceApi.setFunValConfig({ deviceId, funNo, val, valType: LimitKind[kind] });
  void reloadDevice(deviceId);
}

type Names = Readonly<Record<string, string | undefined>>;

/**
 * Sets which values a function offers, and their names. The user has changed those of `device`, a record that may be old by now:
 * what another phone has changed since stays. `namesOf` reads them from a record.
 */
export async function setOfferedValues(
  device: DeviceRecord,
  funNo: FunKey,
  edited: Names,
  namesOf = ({ mapFunValShowNames }: DeviceRecord): Names => mapFunValShowNames?.[funNo] ?? {},
) {
  const deviceId = device.uuid;
  await ServiceApi.getDeviceDetail({ deviceId }, { fresh: true });
  // The answer may be partial. The store has laid it over what was known.
  const newest = getDeviceCacheByDeviceId(deviceId) ?? device;
  await setLimit(deviceId, funNo, 'offered', JSON.stringify(rebase({ opened: namesOf(device), edited, newest: namesOf(newest) })));
}

/** The row for one end of a range, less its value, check and write. */
export const endRow = (end: End, t: typeof textNow): Omit<TextRow, 'write'> => ({
  kind: 'text',
  as: 'dialog',
  title: t(`${end}imum_value`),
  prompt: t(`combined_modify${end}imum_value`),
  placeholder: t(`combined_please_enter_${end}imum_value`),
  keyboardType: signedNumberKeyboard,
  done: [t('modify_success_tip'), 'center'],
});

/** The card with the range and step of `settemp`. With `follows`, a new end moves the set temperature into the range. */
export function SetTempRangeGroup({ device, follows = false }: { device: DeviceRecord; follows?: boolean }) {
  const t = useText();
  const deviceId = device.uuid;
  if (!checkHasFun(device, 'settemp')) return null;
  const range = { min: getDeviceFunMinVal(device, 'settemp', 16), max: getDeviceFunMaxVal(device, 'settemp', 30) };
  const step = String(getDeviceFunStepVal(device, 'settemp', 1));

  const rowOf = (end: End): TextRow => ({
    ...endRow(end, t),
    current: range[end],
    check(text) {
      const refusal = setTempRefusal(end, text, range);
      return refusal && t(refusal);
    },
    write: {
      async service(text) {
        await setLimit(deviceId, 'settemp', end, text);
        if (follows && isBeyond(end, Number(text), checkParseFloat(getCurFunVal(deviceId, 'settemp'))))
          applyWrites(deviceId, [{ funNo: 'settemp', value: text, hold: true }]);
      },
    },
  });

  return (
    <SettingRows
      device={device}
      groups={[
        {
          title: t('temperature_range'),
          rows: [
            rowOf('min'),
            rowOf('max'),
            {
              kind: 'choice',
              as: 'wheel',
              title: t('temp_regulation_amplitude'),
              prompt: t('combined_set_temperature_regulation_amplitude'),
              options: plainOptions([0.1, 0.5, 1]),
              current: step,
              value: step,
              write: { service: (value) => setLimit(deviceId, 'settemp', 'step', value) },
            },
          ],
        },
      ]}
    />
  );
}

type ChooserProps = {
  device: DeviceRecord;
  funNo: FunKey;
  title: string;
  /** Values whose name contains this are not offered. The device keeps those that it has. */
  leaveOut?: string;
  /** No toast after a save. */
  quiet?: boolean;
};

/** The row that chooses which of a function's values the device offers. Draw it only for a function that the device has. */
export function FunValRangeChooser({ device, funNo, title, leaveOut, quiet = false }: ChooserProps) {
  const t = useText();
  const deviceId = device.uuid;
  const load = (loading = false) => ServiceApi.getFunValLimitEnumConfigSelectMap({ deviceId, funNo }, { loading });
  const { data } = useLoad(() => load(), [deviceId, funNo]);

  async function open() {
    // Saved from a list that never came, the choice would be empty.
    const names = data ?? (await load(true).catch(() => undefined));
    if (!names) return;
    const options = optionsOf(names).filter(({ label }) => !leaveOut || !label.includes(leaveOut));
    const offeredBy = (record: DeviceRecord) => getDeviceFunValidValsMap(record)[funNo] ?? [];
    const named = (values: readonly string[]) => Object.fromEntries(values.map((value) => [value, names[value]]));
    const kept = offeredBy(device).filter((each) => !options.some(({ value }) => value === each));
    const saved = await tickValues({
      name: title,
      options,
      ticked: offeredBy(device),
      save: (chosen) =>
        isAccepted(
          setOfferedValues(device, funNo, named([...kept, ...chosen.map(({ value }) => value)]), (record) => named(offeredBy(record))),
        ),
    });
    if (saved && !quiet) toast(t('modify_success_tip'), 'center');
  }

  return <ListSettingItem title={title} onPress={adminOnly(open)} />;
}
