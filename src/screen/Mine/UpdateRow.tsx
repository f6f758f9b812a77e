import { useEffect, useState } from 'react';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { isWebAddress } from '#/core/format/check';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText } from '#/locales/text';
import { appId, appVersion } from '#/platform/deviceInfo';
import { openOutside } from '#/platform/links';
import type { UpdatePack } from '#/service/main';
import { useTheme } from '#/theme/theme';
import { compareVersion } from './version';

async function findUpdate(options: CallOptions) {
  const newest = await ServiceApi.getUpdatePack({}, options);
  return newest.versionName && compareVersion(newest.versionName, appVersion()) > 0 ? newest : undefined;
}

/** The app installs nothing itself: the phone's browser or its market does. */
async function offer({ versionName = '', whatsNew = '', apkUrl, jumpMarket }: UpdatePack) {
  const ways = jumpMarket ? (['app_market_download'] as const) : (['web_download', 'app_market_download'] as const);
  const options = ways.map((way) => ({ label: textNow(way), value: way }));
  if (!(await choose(textNow('update_or_not'), options, { titled: true, content: `${versionName} ${whatsNew}` }))) return;
  if (jumpMarket) {
    if (await openOutside(`market://details?id=${appId()}`)) return;
    toast(textNow('unable_find_app_market'));
  }
  if (isWebAddress(apkUrl)) await openOutside(apkUrl);
}

/** The installed version, with a dot when the service offers a newer one. Only Android has it. */
export function UpdateRow() {
  const { theme } = useTheme();
  const t = useText();
  const [update, setUpdate] = useState<UpdatePack>();
  useEffect(() => void findUpdate({ silent: true }).then(setUpdate, () => {}), []);

  /** The first answer may not have come, or be old by now. */
  async function check() {
    const found = await findUpdate({ loading: true });
    setUpdate(found);
    if (found) await offer(found);
    else toast(t('latest_version'), 'center');
  }
  return (
    <ListSettingItem
      title={t('check_update')}
      icon="mine_item_phone_update"
      iconColor={theme.listLeftIcon}
      value={`V${appVersion()}`}
      badge={update !== undefined}
      topLine
      // The request shows its own failure.
      onPress={() => void (update ? offer(update) : check().catch(() => {}))}
    />
  );
}
