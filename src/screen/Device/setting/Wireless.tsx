import { SettingCard } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useSettings } from './context';

/** What a device of the wireless network has in addition to its kind's section. */
export function Wireless() {
  const t = useText();
  const { device } = useSettings();
  return <SettingCard rows={[{ title: t('设备属性'), onPress: () => goTo('DevicePropertySetting', { deviceId: device.uuid }) }]} />;
}
