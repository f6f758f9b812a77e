import { LineChartCard } from '#/common/chart/ChartCard';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { hourlyMaxima } from '#/device/sensor';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { useIsVeryLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';

const TWELVE_HOURS = 43_200_000;

function loadMaxima(deviceId: string, funNo: FunKey) {
  const endTime = Date.now();
  return ServiceApi.getDeviceFunMMStatHourLog({ deviceId, funNo, startTime: endTime - TWELVE_HOURS, endTime });
}

/** The highest value of each of the last twelve hours, as they were when the page opened. */
export function HourlyChart({ funNo, unit, name }: { funNo: FunKey; unit: string; name: string }) {
  const t = useText();
  const deviceId = usePageDevice().uuid;
  const { data, loading, failed, reload } = useLoad(() => loadMaxima(deviceId, funNo), [deviceId, funNo]);
  const onRetry = failed ? reload : undefined;
  // On a phone in landscape the whole day is in sight.
  const height = useIsVeryLow() ? 460 : 550;
  return (
    <LineChartCard
      name={name}
      title={t('today')}
      height={height}
      data={hourlyMaxima(data)}
      unit={unit}
      waiting={loading}
      onRetry={onRetry}
    />
  );
}
