import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { sendWifi } from '../../shared/procedure/sendWifi';
import { StepPage } from '../../shared/StepPage';
import { useWifiForm } from '../../shared/wifi/useWifiForm';
import { WifiFields } from '../../shared/wifi/WifiFields';

/** Tells a lock's module the home's Wi-Fi, and returns to the settings from which the search for it began. */
export default function WifiConnectScreen({ params: { sn = '' } }: { params: ParamsOf<'WifiConnectScreen'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const leaveSearchToo = useLeave(2);
  const wifi = useWifiForm();
  const headerTitle = t('配置Wifi');

  async function send() {
    const access = wifi.checked();
    if (access && (await sendWifi(sn, access, 'dsm_key_pair', '配置成功'))) leaveSearchToo();
  }

  if (!wifi.isOnWifi) return <StepPage headerTitle={headerTitle} title={t('pleaseTurnOnWifiFirst')} />;
  return (
    <StepPage
      headerTitle={headerTitle}
      title={t('connectWifi')}
      text={t('enterWifiNameAndPassword')}
      next={wifi.ssid && wifi.password ? { label: t('下一步'), onPress: () => oneAtATime(send) } : undefined}
    >
      <WifiFields masked form={wifi} />
    </StepPage>
  );
}
