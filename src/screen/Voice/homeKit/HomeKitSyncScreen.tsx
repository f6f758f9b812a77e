import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { sleep } from '#/core/format/check';
import { useLayerList } from '#/core/home/rooms';
import { useScreenHome } from '#/core/loading/screenHome';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { os } from '#/platform/deviceInfo';
import { HomeKitUtil, type HomeKitHome } from '#/platform/homeKit';
import { openAppSettings } from '#/platform/links';
import { makeStyles, useTheme } from '#/theme/theme';
import { getBoundHomeKitHomeId, setBoundHomeKitHomeId, setHomeKitFloorPrefix, useHomeKitFloorPrefix } from '../settings';
import { homeStruct } from './payloads';
import { errorText } from './results';
import { tasks, type TaskName } from './tasks';

/** Once access is checked, iOS needs a moment before it lists the homes. */
const HOMES_DELAY_MS = 500;

type Access = { isAuthorised: boolean; homes: HomeKitHome[] };
const noAccess: Access = { isAuthorised: false, homes: [] };

async function readAccess(): Promise<Access> {
  const isAuthorised = await HomeKitUtil.checkAuthStatus();
  if (!isAuthorised) return noAccess;
  await sleep(HOMES_DELAY_MS);
  return { isAuthorised, homes: (await HomeKitUtil.getHomeList()) ?? [] };
}

/** Reads the homes also without access: it is this call for which iOS asks the user to grant it. */
async function askAccess(): Promise<Access> {
  const homes = (await HomeKitUtil.getHomeList()) ?? [];
  return { isAuthorised: await HomeKitUtil.checkAuthStatus(), homes };
}

/** Copies the current home into one of the user's Apple homes. */
export default function HomeKitSyncScreen() {
  const homeId = useScreenHome();
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const oneAtATime = useOneAtATime();
  const [chosenId, setChosenId] = useState<string>();
  const [statuses, setStatuses] = useState<Partial<Record<TaskName, string>>>({});
  const toastError = (error: unknown) => toast(errorText(error, t('sync_failed')), 'center');

  const access = useLoad(async () => {
    if (os !== 'ios') return noAccess;
    return readAccess().catch((error: unknown) => {
      toastError(error);
      return noAccess;
    });
  });
  const { isAuthorised, homes } = access.data ?? noAccess;
  const bound = getBoundHomeKitHomeId(homeId);
  const home =
    homes.find(({ id }) => id === chosenId) ?? homes.find(({ id }) => id === bound) ?? homes.find(({ isPrimary }) => isPrimary) ?? homes[0];
  const { isMultiFloor } = homeStruct(useLayerList());
  const floorPrefix = useHomeKitFloorPrefix(home?.id ?? '') && isMultiFloor;

  async function chooseHome() {
    if (os !== 'ios') return toast(t('homekit_ios_only'), 'center');
    const now = await askAccess();
    access.update(() => now);
    if (now.homes.length === 0) {
      const content = t('homekit_empty_home_permission_tip');
      const goes = await confirm({ title: t('hint'), content, okText: t('homekit_go_authorize'), cancelText: t('ok1') });
      return goes ? openAppSettings() : undefined;
    }
    const chosen = await choose(
      t('homekit_choose_home'),
      now.homes.map(({ id, name }) => ({ label: name, value: id })),
    );
    if (!chosen) return;
    setChosenId(chosen);
    setBoundHomeKitHomeId(homeId, chosen);
  }

  async function run(name: TaskName) {
    if (os !== 'ios') return toast(t('homekit_ios_only'), 'center');
    if (!isAuthorised) return toast(t('homekit_not_authorized'), 'center');
    if (!home?.id) return toast(t('homekit_choose_home'), 'center');
    await tasks[name].start({
      t,
      appleHomeId: home.id,
      floorPrefix,
      async track(work) {
        const show = (text: string) => setStatuses((last) => ({ ...last, [name]: text }));
        show(t('synchronizing'));
        try {
          show(await work());
          toast(t('sync_successful'), 'center');
          // What the card counts has changed.
          void askAccess().then(
            (now) => access.update(() => now),
            () => {},
          );
        } catch (error) {
          show(errorText(error, t('sync_failed')));
          toastError(error);
          throw error;
        }
      },
    });
  }

  const row = (name: TaskName) => ({
    title: t(tasks[name].title),
    explain: t(tasks[name].hint),
    value: statuses[name],
    onPress: () => oneAtATime(() => run(name).catch(() => {})),
  });
  return (
    <SettingList
      groups={[
        <Card key="home">
          <Press activeOpacity={0.5} style={styles.home} onPress={() => oneAtATime(() => chooseHome().catch(toastError))}>
            <CommonImage name="homekit/apple_home" style={styles.picture} />
            <View style={styles.words}>
              <Text numberOfLines={1} style={styles.name}>
                {home?.name ?? t('homekit_choose_home')}
              </Text>
              {isAuthorised && home ? (
                <Text numberOfLines={2} style={styles.summary}>
                  {t('homekit_home_summary', {
                    roomCount: home.roomCount ?? 0,
                    deviceCount: home.accessoryCount ?? 0,
                    sceneCount: home.actionSetCount ?? 0,
                  })}
                </Text>
              ) : null}
            </View>
            <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} />
          </Press>
        </Card>,
        home &&
          isMultiFloor && {
            rows: [
              {
                title: t('homekit_floor_prefix_title'),
                toggle: {
                  value: floorPrefix,
                  onChange: (on: boolean) => setHomeKitFloorPrefix(home.id, on),
                },
              },
            ],
          },
        { rows: [row('home'), row('device'), row('scene'), row('cleanup')] },
      ]}
    />
  );
}

const useStyles = makeStyles((theme, size) => ({
  home: { minHeight: size(140), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  picture: { width: size(80), height: size(80) },
  words: { flex: 1, gap: size(8) },
  name: { fontSize: size(30), fontWeight: '500', color: theme.listTextMain },
  summary: { fontSize: size(24), color: theme.listTextSub },
}));
