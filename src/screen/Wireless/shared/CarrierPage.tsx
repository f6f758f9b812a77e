import type { ReactNode } from 'react';
import { BasePage } from '#/common/page/BasePage';
import { useDevice } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';

type Props = {
  deviceId: string;
  /** Shown until the device's record is there, whose name follows other phones. */
  deviceName?: string;
  /** What the settings get beside the device. */
  settings?: Partial<ParamsOf<'DeviceSetting'>>;
  bottomSafe?: boolean;
  children: ReactNode;
};

/** The page of a device that carries others, such as a gateway or a wireless panel, with the way to its settings. */
export function CarrierPage({ deviceId, deviceName, settings, bottomSafe, children }: Props) {
  const t = useText();
  const { name } = useDevice(deviceId);
  const openSettings = () => push('DeviceSetting', { deviceId, ...settings });
  const button = { text: t('setting'), iconName: 'common_setting_new', onPress: openSettings } as const;
  return (
    <BasePage bottomSafe={bottomSafe} headerTitle={name || deviceName} headerRight={[button]}>
      {children}
    </BasePage>
  );
}
