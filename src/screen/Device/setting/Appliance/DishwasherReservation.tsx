import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { SettingList } from '#/common/list/SettingList';
import { joinWords } from '#/core/format/words';
import { dishwasherState } from '#/device/appliance/dishwasher';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useDishwasher } from '../../panel/Appliance/shared/useDishwasher';

/** The one reservation that a dishwasher can have. */
export default function DishwasherReservation({ params: { deviceId } }: { params: ParamsOf<'KavraDiashwasherReservationList'> }) {
  const t = useText();
  const { values, nameOf } = useDishwasher(deviceId);
  const add = () => goTo('KavraDiashwasherReservationEdit', { deviceId });
  if (!dishwasherState(values).reserved) return <CommonEmptyView type="time" title={t('暂无预约')} btnText={t('添加预约')} onPress={add} />;
  const left = joinWords(values.order_left_hour || 0, t('hour'), values.order_left_min || 0, t('min'));
  return (
    <SettingList groups={[{ rows: [{ title: nameOf('mode') || t('机器预约'), explain: t('remain_time'), value: left }] }]}>
      <Button label={t('添加预约')} onPress={add} />
    </SettingList>
  );
}
