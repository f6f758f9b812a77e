import type { GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { useFun } from '#/core/home/useFun';
import { useText, type TextKey } from '#/locales/text';
import { useTheme, type ColorName } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { ReadingsCard } from '../kit/ReadingsCard';
import { colors } from './colors';
import { SensorGlyph, StateCard } from './pieces';

type Face = { glyph: GlyphName; color: ColorName<typeof colors>; texts?: [triggered: TextKey, idle: TextKey]; isAlarm?: true };

const person: Face = { glyph: 'list_block_sensor_person', color: 'person' };
const contact: Face = { glyph: 'list_block_sensor_win', color: 'contact', texts: ['separate', 'close1'] };

/** A kind without a face shows the picture of a motion sensor. */
const faces: Partial<Record<string, Face>> = {
  gassensor: { glyph: 'list_block_sensor_gas', color: 'gas', isAlarm: true },
  watersensor: { glyph: 'list_block_sensor_water', color: 'leak', isAlarm: true },
  smokesensor: { glyph: 'list_block_sensor_smoke', color: 'smoke', isAlarm: true },
  movesensor: person,
  personsensor: person,
  virtualsensor: person,
  winsensor: contact,
  doorsensor: contact,
};

/** Whether the sensor is triggered. `units` is the size of its glyph. */
export function TriggerCard({ units }: { units: number }) {
  const t = useText();
  const { theme, size } = useTheme(colors);
  const device = usePageDevice();
  const status = useFun(device, 'status');
  const pageType = device.pageType ?? '';
  const face = faces[pageType];
  // An alarm stays until the sensor takes it back. Nothing else is told of one that can't be reached.
  const isOffline = device.online === false;
  const on = status.on && (!isOffline || !!face?.isAlarm);
  const say = (triggered: TextKey, idle: TextKey) => t(on ? triggered : isOffline ? 'offline' : idle);
  if (pageType === 'rain_snow_sensor') return <ReadingsCard readings={[{ text: say('有雨', '无雨'), caption: t('current') }]} />;
  const [triggered, idle] = face?.texts ?? ([face?.isAlarm ? 'triggered' : 'motion_triggered', 'not_triggered'] as const);
  return (
    <StateCard text={say(triggered, idle)} awake={on}>
      {face ? (
        <SensorGlyph name={face.glyph} color={theme[face.color]} lit={on} units={units} />
      ) : (
        <CommonImage name={on ? 'deviceunit/infra_on' : 'deviceunit/infra_off'} style={{ width: size(units), height: size(units) }} />
      )}
    </StateCard>
  );
}
