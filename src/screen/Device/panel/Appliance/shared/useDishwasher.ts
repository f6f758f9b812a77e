import { useDevice } from '#/core/home/useDevice';
import { programmeOf, startRefusal, startWrites, withRegionOf } from '#/device/appliance/dishwasher';
import { dishWasherList, type DishWasherProgram, type ExtraVal, type OverlayFunctionValues } from '#/device/appliance/dishwasherTables';
import { startOnce } from '../../kit/startOnce';
import { useLiveDevice } from '../../kit/usePanelDevice';
import {
  setOverlayFunction,
  setRecentProgrammes,
  setSelectedMode,
  useOverlayFunction,
  useRecentProgrammes,
  useSelectedMode,
} from './dishwasherSettings';

const MAX_RECENT = 3;

/** A stored value may be a number, or of an earlier version. */
const known = (stored: OverlayFunctionValues): OverlayFunctionValues =>
  Object.fromEntries(Object.entries(stored).flatMap(([key, value]) => (value === null ? [] : [[key, String(value)]])));

/** A dishwasher with what was last chosen for it on this phone. All its pages follow a choice at once. */
export function useDishwasher(deviceId: string) {
  const live = useLiveDevice({ ...useDevice(deviceId), uuid: deviceId });
  const { values, write } = live;
  const mode = useSelectedMode(deviceId);
  const stored = known(useOverlayFunction(deviceId));
  const { wash_region, additional, air_set_hour = '0' } = values;
  const extras = Object.keys(stored).length > 0 ? stored : { additional, wash_region, air_set_hour };
  const recent = useRecentProgrammes(deviceId)
    .flatMap((entry) => programmeOf(entry.val ?? '') ?? [])
    .slice(0, MAX_RECENT);

  return {
    ...live,
    mode,
    extras,
    /** Newest first. */
    recent: recent.length > 0 ? recent : dishWasherList.slice(0, MAX_RECENT),
    /** `remember` puts it first among the recent ones. */
    choose(programme: DishWasherProgram, remember = false) {
      setSelectedMode(deviceId, programme.val);
      const next = withRegionOf(programme, extras, !remember);
      if (next !== extras) setOverlayFunction(deviceId, next);
      const others = (recent.length > 0 ? recent : dishWasherList).filter(({ val }) => val !== programme.val);
      if (remember) setRecentProgrammes(deviceId, [programme, ...others].slice(0, MAX_RECENT));
    },
    setExtra: (extra: ExtraVal, value: string) => {
      setOverlayFunction(deviceId, { ...extras, [extra]: value });
      // The machine takes the hours at once, the other options with the start.
      if (extra === 'air_set_hour') write([{ funNo: extra, value, hold: true }]);
    },
    /** Starts the chosen programme, or gives the reason why not. */
    start() {
      const refusal = startRefusal(values);
      if (!refusal && values.work_status !== 'power_off')
        startOnce(deviceId, ['work_status', 'air_left_hour'], () => write(startWrites(mode, extras)));
      return refusal;
    },
  };
}
