import { useEffect, useState } from 'react';
import { checkTrueOrFalse } from '#/core/format/check';
import { getHourMinTimeStamp } from '#/core/format/time';
import { useDeviceFunValMap } from '#/core/home/values';
import { angleNames, PRESENT, WORK_MODE, WorkMode } from '#/device/presence';
import { useText } from '#/locales/text';
import { toFunKey } from '#/service/funKey';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { IconValueItem } from '../kit/IconValueItem';
import { colors } from './colors';
import { SensorColumn } from './pieces';
import { RegionGrid, useRegions } from './shared/RegionGrid';

function useMinute() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return getHourMinTimeStamp(now);
}

/** A presence sensor that tells regions apart. */
export default function PresenceSensor() {
  const t = useText();
  const { theme } = useTheme(colors);
  const { uuid: deviceId, online = true } = usePageDevice();
  const values = useDeviceFunValMap(deviceId);
  const regions = useRegions(deviceId, { retries: true }).data ?? [];
  const time = useMinute();
  const present = online && checkTrueOrFalse(values[PRESENT]);
  const angle = angleNames[values.installation_angle ?? ''];
  const fallen = values.fall_state === '1';
  return (
    <SensorColumn>
      {regions.length > 0 ? (
        <RegionGrid regions={regions} isOccupied={online ? (key) => checkTrueOrFalse(values[toFunKey(key)]) : undefined} />
      ) : null}
      <IconValueItem
        iconName="list_block_sensor_person"
        iconColor={present ? theme.person : theme.idleGlyph}
        title={online ? `${time} ${t(present ? 'someone' : 'unmanned')}` : t('offline')}
        titleColor={present ? undefined : theme.text9}
        explain={t('stateful_inspection')}
      />
      <IconValueItem iconName="sensor_insangle" iconColor={theme.angle} title={t('installation_angle')} valueText={angle && t(angle)} />
      {values[WORK_MODE] === WorkMode.falls ? (
        <IconValueItem
          iconName="sensor_fall"
          iconColor={theme.fall}
          title={t('falling_state')}
          valueText={t(fallen ? 'falling' : online ? 'no_falls' : 'offline')}
          valueColor={fallen ? theme.textDefault : undefined}
        />
      ) : null}
    </SensorColumn>
  );
}
