import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useDeviceList } from '#/core/home/useDevice';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { os } from '#/platform/deviceInfo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { makeStyles } from '#/theme/theme';
import { openPlatform } from './voiceMaps';

const SECURITY = '18';

const loadBridges = async () => (await ServiceApi.getNetDeviceList({ appId: 'homekit' }))?.list ?? [];

/** Only these bridges have settings, and so a version. */
const hasSettings = (uuid: string) => /^(ATG|HTG)/.test(uuid);

/** A bridge and its version, which may be missing. */
async function withVersion(bridge: { uuid: string; name: string }) {
  if (!hasSettings(bridge.uuid)) return bridge;
  const config = await ServiceApi.getDeviceConfig({ deviceId: bridge.uuid }, { silent: true }).catch(() => undefined);
  return { ...bridge, verName: config?.verName };
}

/** The voice platforms, and what each may reach. */
export default function VoiceManageScreen() {
  const styles = useStyles();
  const t = useText();
  const alone = useOneAtATime();
  const platforms = useLoad(async () => (await ServiceApi.getSupportVoiceAppList({})) ?? []);
  const bridges = useLoad(async () => Promise.all((await loadBridges()).map(withVersion))).data ?? [];
  const isIos = os === 'ios';
  const canSync = useLoad(async () => isIos && (await ServiceApi.getShowSyncButton({}, { silent: true })) === true).data;
  const canBindSecurity = useLoad(async () => (await ServiceApi.getShowSecurityButton({}, { silent: true })) === true).data;
  const securityDevices = useDeviceList(undefined, SECURITY);
  if (!platforms.data) return <NotLoaded loading={platforms.loading} reload={platforms.reload} />;

  const appleHome = platforms.data.find(({ appId }) => appId === 'homekit');
  const others = platforms.data.filter((platform) => platform !== appleHome);

  async function bindSecurity(hostId: string) {
    const request = ServiceApi.getHostSecurityDeviceHomeDeviceId({ hostId });
    if (!(await isAccepted(request))) return;
    const bound = await request;
    await selectRecords({
      singleSelect: true,
      showFilter: true,
      selectedValue: bound ? [bound] : [],
      fetchAllData: async () => [...securityDevices].sort((one, other) => Number(other.uuid === bound) - Number(one.uuid === bound)),
      save: (_, [homeDeviceId = '']) => ServiceApi.bindHostSecurityDevice({ hostId, homeDeviceId }),
    });
  }

  const small = (label: string, onPress: () => void) => (
    <Button small kind="quiet" label={label} style={styles.small} labelStyle={styles.smallLabel} onPress={onPress} />
  );
  return (
    <SettingList
      groups={[
        {
          rows: [
            isIos && { title: t('siri_shortcut'), onPress: () => goTo('SiriShortCutScreen') },
            ...others.map((platform) => ({ title: platform.appName, onPress: () => openPlatform(platform) })),
          ],
        },
        appleHome && {
          rows: [
            {
              title: appleHome.appName,
              children: canSync ? small(t('homekit_setting_sync'), () => goTo('HomeKitSyncScreen')) : undefined,
            },
            ...bridges.map(({ uuid, name, ...bridge }) => ({
              title: name,
              explain: 'verName' in bridge ? bridge.verName : undefined,
              style: styles.bridge,
              children: canBindSecurity ? small(t('add_security'), () => alone(() => bindSecurity(uuid))) : undefined,
              onPress: () => openPlatform(appleHome, uuid),
            })),
          ],
        },
      ]}
    />
  );
}

const useStyles = makeStyles((theme, size) => ({
  small: { width: 'auto', minWidth: size(120), minHeight: size(56), paddingHorizontal: size(20), borderRadius: size(20) },
  smallLabel: { fontSize: size(24), color: theme.listTextMain },
  bridge: { paddingLeft: size(30) },
}));
