import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PageBody } from '#/common/page/PageBody';
import { TempRingSlider } from '#/common/slider/TempRingSlider';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { presetRanges } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';

/** A page with one wheel or ring in its middle, and a button below. */
export function PickerPage({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return (
    <PageBody>
      <View style={styles.page}>{children}</View>
    </PageBody>
  );
}

type RingProps = { device: DeviceRecord; temp: unknown; onChange?: (temp: number) => void };

/** The ring over a light's range of colour temperature. The light follows each release. */
export function TempRing({ device, temp, onChange }: RingProps) {
  const t = useText();
  const { min, max } = presetRanges(device).temp;

  function send(value: number) {
    onChange?.(value);
    applyWrites(device.uuid, [{ funNo: 'temp', value, hold: true }]);
  }

  return <TempRingSlider name={t('color_temp')} r={250} valueMin={min} valueMax={max} value={checkParseInt(temp, min)} onSend={send} />;
}

const useStyles = makeStyles((_, size) => ({
  page: { flex: 1, paddingBottom: size(120), alignItems: 'center', justifyContent: 'center', gap: size(140) },
}));
