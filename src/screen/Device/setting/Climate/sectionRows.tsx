// Rows that several climate sections and pages have.
import { rebase } from '#/core/format/rebase';
import { isEditRefused } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { checkHasFun } from '#/device/funs';
import type { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { AiModeNames } from '#/service/aiMode';
import { funEntries } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { aiModeApi, type ClimateKind } from '../../panel/Climate/shared/aiModeApi';
import { FunValRangeChooser } from '../kit/FunLimits';

/** One row for each AI mode, in the given order. It opens the mode's page. */
export const aiModeRows = (pageType: ClimateKind, deviceId: string, modes: [mode: string, name: string][]) =>
  modes.map(([mode, title]) => ({ title, onPress: () => goTo('AirconMode', { title, mode, pageType, deviceId }) }));

export const modeEntries = (modes: AiModeNames = {}) => Object.entries(modes);

/** The rows that choose which modes and fan speeds a device offers. */
export const offeredValueRows = (device: DeviceRecord, t: typeof textNow, options: { leaveOut?: string; quiet?: boolean } = {}) =>
  funEntries({ mode: t('combined_mode_range'), windspeed: t('combined_fan_range') })
    .filter(([funNo]) => checkHasFun(device, funNo))
    .map(([funNo, title]) => <FunValRangeChooser key={funNo} device={device} funNo={funNo} title={title} {...options} />);

type SensorChoice = {
  kind: ClimateKind;
  deviceId: string;
  /** Empty for an air conditioner, which has its sensors for all modes. */
  mode: string;
  fun: 'temp' | 'hum' | 'person';
  bound: readonly string[];
  /** Several can be bound. Loads them once more, right before the save that replaces all. */
  boundNow?: () => Promise<readonly string[] | undefined>;
};

/** Lets the user choose the sensors that AI modes rely on. */
export async function chooseSensors({ kind, bound, boundNow, ...key }: SensorChoice) {
  if (isEditRefused()) return;
  const api = aiModeApi(kind);
  const choice = await selectRecords({
    fetchAllData: async () => (await api.sensors(key, { silent: true })).lst ?? [],
    selectedValue: bound,
    singleSelect: !boundNow,
    showFilter: true,
    notshowCategory: true,
  });
  if (!choice) return;
  const { opened, ids: edited } = choice;
  const idsNow = async () => (boundNow ? rebase({ opened, edited, newest: [...((await boundNow()) ?? [])] }) : edited.slice(0, 1));
  await isAccepted(idsNow().then((configDeviceIds) => api.bindSensors({ ...key, configDeviceIds })));
}
