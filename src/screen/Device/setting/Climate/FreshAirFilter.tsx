import { namedOptions } from '#/device/climateOptions';
import { checkFunCanWrite } from '#/device/funs';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import { funEntries, type FunKey } from '#/service/funKey';
import type { Row, RowGroup } from '../kit/rows';
import { FreshAirPage } from './FreshAirPage';
import { useFunRows } from './useFunRows';

const Views = { overview: 1, reminders: 2, cycles: 3 };

/** The reminders to clean and to replace filters, and how often each is replaced. */
export default function FreshAirFilter({ params: { deviceId, type } }: { params: ParamsOf<'FreshAirFilter'> }) {
  const t = useText();
  const { device, reading, choice } = useFunRows(deviceId);
  const link = (view: number, title: string) => ({ title, onPress: () => push('FreshAirFilter', { deviceId, type: view, title }) });
  const reset = (fun: FunKey, sends: string, title: string, content: string): Row => ({
    kind: 'command',
    title,
    needs: fun,
    sends,
    question: { content },
    write: { fun, hold: false },
  });

  const overview: RowGroup[] = [
    {
      title: t('combined_filter_reset'),
      rows: [
        reset('reset_clean_config', 'true', t('combined_clean_hint_reset'), t('combined_clean_hint_whether_or_not_reset')),
        link(Views.reminders, t('combined_change_hint_reset')),
      ],
    },
    { title: t('combined_filter_set'), rows: [link(Views.cycles, t('combined_change_cycle_set'))] },
  ];
  const reminders = namedOptions(device, 'reset_change_config').map(({ value, label }) =>
    reset('reset_change_config', value, label, t('combined_value1_whether_or_not_reset', { value1: label })),
  );
  const cycles = funEntries({
    cx_filter_time: t('combined_early_effect_filter'),
    xf_filter_time: t('combined_fresh_air_integration_filter'),
    hf_filter_time: t('combined_return_air_filter'),
    sf_filter_time: t('combined_air_supply_integration_filter'),
    pm25_filter_time: t('pm25_filter'),
    zx_filter_time: t('combined_medium_efficiencyfilter'),
  }).map(([funNo, title]) => (checkFunCanWrite(device, funNo) ? choice : reading)(funNo, title));

  const view = Number(type);
  return (
    <FreshAirPage device={device} groups={view === Views.overview ? overview : [{ rows: view === Views.reminders ? reminders : cycles }]} />
  );
}
