import type { ReactNode } from 'react';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useDevice, useIsDeleted } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import { push } from '#/navigation/goTo';

type Props = {
  deviceId: string;
  /** Shown until the device's record is there, whose name follows other phones. */
  deviceName?: string;
  bottomSafe?: boolean;
  children: ReactNode;
};

/** The page of a gateway, or of another device that carries devices: its name, the way to its settings, and its end when it is deleted. */
export function CarrierPage({ deviceId, deviceName, bottomSafe, children }: Props) {
  const t = useText();
  const { name } = useDevice(deviceId);
  const isDeleted = useIsDeleted(deviceId);
  const settings = { text: t('setting'), iconName: 'common_setting_new', onPress: () => push('DeviceSetting', { deviceId }) } as const;
  return (
    <BasePage showLightBg bottomSafe={bottomSafe} headerTitle={name || deviceName} headerRight={isDeleted ? [] : [settings]}>
      {isDeleted ? <CommonEmptyView type="device" title={t('no_device')} /> : children}
    </BasePage>
  );
}
