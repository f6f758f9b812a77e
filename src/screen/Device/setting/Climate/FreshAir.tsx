import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { READ_ONLY_MARK } from '#/device/climateOptions';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import { aiModeRows, modeEntries, offeredValueRows } from './sectionRows';

export default function FreshAir() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const { data } = useLoad((options) => ServiceApi.getFreshAirConfigDTO({ deviceId }, options), [deviceId], { retries: true });
  return (
    <SettingRows
      device={device}
      groups={[
        { rows: offeredValueRows(device, t, { leaveOut: READ_ONLY_MARK, quiet: true }) },
        { rows: aiModeRows('freshair', deviceId, modeEntries(data?.modes)) },
      ]}
    />
  );
}
