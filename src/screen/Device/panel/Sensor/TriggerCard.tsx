import type { GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { useFun } from '#/core/home/useFun';
import { useText, type TextKey } from '#/locales/text';
import { useLook, type ColorName } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { ReadingsCard } from '../kit/ReadingsCard';
import { colors } from './colors';
import { SensorGlyph, StateCard } from './pieces';

type Face = { glyph: GlyphName; color: ColorName<typeof colors>; texts?: [triggered: TextKey, idle: TextKey] };

const person: Face = { glyph: 'list_block_sensor_person', color: 'person' };
const contact: Face = { glyph: 'list_block_sensor_win', color: 'contact', texts: ['separate', 'close1'] };

/** A kind without a face shows the picture of a motion sensor. */
const faces: Partial<Record<string, Face>> = {
  gassensor: { glyph: 'list_block_sensor_gas', color: 'gas' },
  watersensor: { glyph: 'list_block_sensor_water', color: 'leak' },
  smokesensor: { glyph: 'list_block_sensor_smoke', color: 'smoke' },
  movesensor: person,
  personsensor: person,
  virtualsensor: person,
  winsensor: contact,
  doorsensor: contact,
};

/** Whether the sensor is triggered. `units` is the size of its glyph. */
export function TriggerCard({ units }: { units: number }) {
  const t = useText();
  const { theme, size } = useLook(colors);
  const device = usePageDevice();
  const { on } = useFun(device, 'status');
  const pageType = device.pageType ?? '';
  // An alarm stays until the sensor takes it back. But while it can't be reached, nobody knows that all is well.
  const say = (triggered: TextKey, idle: string) => (on ? t(triggered) : device.online === false ? t('offline') : idle);
  if (pageType === 'rain_snow_sensor') return <ReadingsCard readings={[{ text: say('有雨', t('无雨')), caption: t('current') }]} />;
  const face = faces[pageType];
  const [triggered, idle] = face?.texts ?? [];
  const text = say(triggered ?? 'triggered', idle ? t(idle) : t('combined_value1_trigger', { value1: t('no') }));
  return (
    <StateCard text={text} awake={on}>
      {face ? (
        <SensorGlyph name={face.glyph} color={theme[face.color]} lit={on} units={units} />
      ) : (
        <CommonImage name={on ? 'deviceunit/infra_on' : 'deviceunit/infra_off'} style={{ width: size(units), height: size(units) }} />
      )}
    </StateCard>
  );
}
