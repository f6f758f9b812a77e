import { SettingCard } from '#/common/list/SettingList';
import { servicePage } from '#/core/request/client';
import { useText } from '#/locales/text';
import { openOutside } from '#/platform/links';
import { vehiclePairingBase } from '#/platform/serviceBases';

async function openPairing() {
  const serviceHost = servicePage('').replace(/^\w+:\/\/|:\d+$/g, '');
  if (!(await openOutside(`${vehiclePairingBase}/_ak/${serviceHost}`))) console.warn("Couldn't load page");
}

export default function TeslaConfig() {
  const t = useText();
  return <SettingCard rows={[{ title: t('virtual_key'), onPress: () => void openPairing() }]} />;
}
