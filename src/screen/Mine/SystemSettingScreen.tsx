import { SettingList, type SettingRow } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { getCloudSocketInfo } from '#/core/channel/cloud';
import { invalidate } from '#/core/events/changes';
import { useLoad } from '#/core/loading/useLoad';
import { servicePage } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { setDemoMode, useDemoMode } from '#/core/storage/settings';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { LanguageRow, LocalControlRow, RecommendRow, RoomOrderRow, ThemeRow } from './settingRows';
import { SettingsTitle } from './SettingsTitle';

function switchDemoMode(on: boolean) {
  setDemoMode(on);
  // Every request carries this flag, and the service's answers depend on it.
  invalidate(['homes', 'rooms']);
}

const reportCloudChannel = () => void ServiceApi.submitErrorLog(getCloudSocketInfo(true));

export default function SystemSettingScreen() {
  const t = useText();
  const demoMode = useDemoMode();
  const settingInfo = useLoad((options) => ServiceApi.getSettingShowDTO({}, options), [], { retries: true }).data ?? {};

  const card = (...rows: SettingRow[]) => ({ rows });
  const paper = (name: TextKey, title: TextKey, path: string) => ({
    title: t(name),
    onPress: () => goTo('WebViewScreen', { title: t(title), url: servicePage(path) }),
  });
  const groups = [
    card(<ThemeRow />),
    card(<LocalControlRow />),
    card(<RoomOrderRow />),
    card({ title: t('combined_homesetting'), onPress: () => goTo('HomeSettingScreen', { settingInfo }) }),
    card(settingInfo.showMainPageRecom ? <RecommendRow /> : null),
    card({ title: t('demo_mode'), toggle: { value: demoMode, onChange: switchDemoMode } }),
    card(settingInfo.showCloudControl && { title: t('cloud_socket'), value: t('test'), onPress: reportCloudChannel }),
    card(
      paper('privacy_agreement', 'privacy_policy', '/appwap/secret.html'),
      paper('service_agreement', 'service_agreement', '/appwap/protocol.html'),
    ),
    card(<LanguageRow />),
  ];
  return (
    <BasePage headerTitle={<SettingsTitle />}>
      <SettingList groups={groups} />
    </BasePage>
  );
}
