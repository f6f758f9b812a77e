import type { MeterReading } from '#/device/meter';
import { useText } from '#/locales/text';
import { ReadingsCard } from '../kit/ReadingsCard';

export function Readings({ readings }: { readings: readonly MeterReading[] }) {
  const t = useText();
  const captionOf = ({ label, phase }: MeterReading) => (phase ? t('reading_of_phase', { name: t(label), phase }) : t(label));
  return <ReadingsCard readings={readings.map((reading) => ({ text: reading.text, caption: captionOf(reading) }))} />;
}
