import { useState } from 'react';
import { adminOnly } from '#/core/home/rights';
import { useDevice } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';

const MASK = '••••••••';

/** With what the app reaches the TV. A tap shows the key, and hides it again. */
export default function SonyTv() {
  const t = useText();
  const { device } = useSettings();
  const [shown, setShown] = useState(false);
  const { password = '', ip } = useDevice(device.uuid, true).properties ?? {};
  const key = shown ? password : password && MASK;
  return (
    <SettingRows
      device={device}
      groups={[
        { rows: [{ title: t('combined_share_secret_key'), value: key, arrow: false, onPress: adminOnly(() => setShown(!shown)) }] },
        { rows: [{ title: 'IP', value: ip }] },
      ]}
    />
  );
}
