import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { checkHasFun } from '#/device/funs';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { useSettings } from '../context';
import { setOfferedValues } from '../kit/FunLimits';
import { optionsOf, type RowOption } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { tickValues } from '../kit/tickValues';

const FUN = 'custom_code';

const namesOf = (options: readonly RowOption[]) => Object.fromEntries(options.map(({ value, label }) => [value, label]));

/** Which codes a device with codes of its own offers, and what they are called. */
export default function SelfDevice() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const hasCodes = checkHasFun(device, FUN);
  const load = (loading = false) => ServiceApi.getFunValLimitEnumConfigSelectMap({ deviceId, funNo: FUN }, { loading });
  const { data } = useLoad(async () => (hasCodes ? load() : undefined), [deviceId, hasCodes]);
  if (!hasCodes) return null;
  const save = (options: readonly RowOption[]) => isAccepted(setOfferedValues(device, FUN, namesOf(options)));

  async function open() {
    // Saved from a list that never came, the choice would be empty.
    const codes = data ?? (await load(true).catch(() => undefined));
    if (!codes) return;
    const names = device.mapFunValShowNames?.[FUN] ?? {};
    async function rename({ value, label }: RowOption, chosen: readonly RowOption[]) {
      const name = await askScreen('ModifyParamScreen', { title: t('modify_nickname'), value: label });
      if (name !== undefined) await save(chosen.map((option) => (option.value === value ? { value, label: name } : option)));
    }
    await tickValues({
      name: t('combined_custom_range'),
      options: optionsOf({ ...codes, ...Object.fromEntries(Object.entries(names).filter(([code]) => code in codes)) }),
      ticked: Object.keys(names),
      save,
      rename: (option, chosen) => void rename(option, chosen),
    });
  }
  return <SettingRows device={device} groups={[{ rows: [{ title: t('combined_custom_range'), onPress: adminOnly(open) }] }]} />;
}
