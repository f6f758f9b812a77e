import { checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { useDeviceFunValMap } from '#/core/home/values';
import { laundryState } from '#/device/appliance/laundry';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { SettingRowsPage } from '../kit/SettingRows';
import { laundryRowsOf } from './laundryRowsOf';
import { useRouteHost } from '../../music/useRouteHost';

/** A washer's or dryer's programme, before it is started. */
export default function KavraConfig({ params: { deviceId } }: { params: ParamsOf<'KavraConfig'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const values = useDeviceFunValMap(deviceId);
  const { programme, minutesLeft } = laundryState(device, values);
  const rows = laundryRowsOf(
    device,
    values,
    t,
    (funNo) => funNo === 'dry_time' && checkTrueOrFalse(values.sterilize),
    (funNo) => funNo === 'spin_time_enum' && values.rev === '0',
  );
  const summary = {
    title: programme ? t(programme.name) : '',
    explain: programme && t(`${programme.name}_desc` as TextKey),
    value: joinWords(minutesLeft, t('min_desc')),
  };
  return <SettingRowsPage device={device} groups={[{ rows: [summary] }, { rows }]} />;
}
