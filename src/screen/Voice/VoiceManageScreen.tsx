import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useDeviceList } from '#/core/home/useDevice';
import { adminOnly } from '#/core/home/rights';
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

/** Only these bridges have settings, and so a version. */
const hasSettings = ({ uuid }: { uuid: string }) => /^(ATG|HTG)/.test(uuid);

/** The bridges of Apple Home. Each version follows when its bridge's settings arrive. */
function useBridges() {
  const [versions, setVersions] = useState<Record<string, string | undefined>>({});
  const { data: bridges = [] } = useLoad(
    async (options) => (await ServiceApi.getNetDeviceList({ appId: 'homekit' }, options)).list ?? [],
    [],
    { retries: true },
  );
  const lacking = bridges.filter((bridge) => hasSettings(bridge) && !(bridge.uuid in versions));
  const loadVersion = async ({ uuid }: { uuid: string }) => {
    const { verName } = await ServiceApi.getDeviceConfig({ deviceId: uuid }, { silent: true });
    setVersions((last) => ({ ...last, [uuid]: verName }));
  };
  useLoad(() => Promise.all(lacking.map(loadVersion)), [bridges.map(({ uuid }) => uuid).join()], { retries: true });
  return bridges.map((bridge) => ({ ...bridge, version: versions[bridge.uuid] }));
}

/** The voice platforms, and what each may reach. */
export default function VoiceManageScreen() {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const platforms = useLoad(() => ServiceApi.getSupportVoiceAppList({}));
  const bridges = useBridges();
  const isIos = os === 'ios';
  const canSync = useLoad(async () => isIos && (await ServiceApi.getShowSyncButton({}, { silent: true })) === true, [], {
    retries: true,
  }).data;
  const canBindSecurity = useLoad(async () => (await ServiceApi.getShowSecurityButton({}, { silent: true })) === true, [], {
    retries: true,
  }).data;
  const securityDevices = useDeviceList(undefined, SECURITY);
  if (!platforms.data) return <NotLoaded loading={platforms.loading} reload={platforms.reload} />;

  const appleHome = platforms.data.find(({ appId }) => appId === 'homekit');
  const others = platforms.data.filter((platform) => platform !== appleHome);

  async function bindSecurity(hostId: string) {
    const request = ServiceApi.getHostSecurityDeviceHomeDeviceId({ hostId }, { loading: true });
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
            ...others.map((platform) => ({ title: platform.appName, onPress: () => oneAtATime(() => openPlatform(platform)) })),
          ],
        },
        appleHome && {
          rows: [
            {
              title: appleHome.appName,
              children: canSync ? small(t('homekit_setting_sync'), () => goTo('HomeKitSyncScreen')) : undefined,
            },
            ...bridges.map(({ uuid, name, version }) => ({
              title: name,
              explain: version,
              style: styles.bridge,
              children: canBindSecurity
                ? small(
                    t('add_security'),
                    adminOnly(() => oneAtATime(() => bindSecurity(uuid))),
                  )
                : undefined,
              hasButton: canBindSecurity,
              onPress: () => oneAtATime(() => openPlatform(appleHome, uuid)),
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
