import { FlatList, Text } from 'react-native';
import { AppIcon } from '#/common/AppIcon';
import { choose } from '#/common/ask/choose';
import { BasePage } from '#/common/BasePage';
import { Card } from '#/common/Card';
import { CommonEmptyView } from '#/common/CommonEmptyView';
import { Press } from '#/common/Press';
import { useMainPage } from '#/core/home/mainPage';
import { useLayerList } from '#/core/home/rooms';
import { useDeviceList } from '#/core/home/useDevice';
import { ServiceApi } from '#/core/ServiceApi';
import { setHomeId } from '#/core/session';
import { useLoad } from '#/core/useLoad';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { DeviceRow } from './DeviceRow';

/** The home's devices by room. */
export default function Home() {
  const styles = useStyles();
  const t = useText();
  const { loading, failed, reload } = useLoad(() => ServiceApi.getMainPage(), [], { on: ['home_change', 'home_del', 'language_changed'] });
  const devices = useDeviceList().filter(({ hideStatus }) => !hideStatus);
  const rooms = useLayerList().flatMap((floor) => (floor.rooms ?? []).map(({ uuid, name }) => ({ uuid, name: `${floor.name} - ${name}` })));
  const known = new Set(rooms.map(({ uuid }) => uuid));
  const groups = [...rooms, { uuid: '', name: t('other') }]
    .map((room) => ({ ...room, devices: devices.filter(({ roomId = '' }) => room.uuid === (known.has(roomId) ? roomId : '')) }))
    .filter((group) => group.devices.length);
  const empty = failed ? (
    <CommonEmptyView type="net" title={t('request_wrong')} btnText={t('重试')} onPress={reload} />
  ) : (
    <CommonEmptyView type="device" title={t('no_device')} />
  );

  return (
    <BasePage showHeader={false} showDarkBg>
      <HomeSwitcher />
      <FlatList
        data={groups}
        keyExtractor={({ uuid }) => uuid}
        initialNumToRender={3}
        contentContainerStyle={styles.content}
        ListEmptyComponent={loading ? null : empty}
        renderItem={({ item }) => (
          <>
            <Text role="heading" style={styles.room}>
              {item.name}
            </Text>
            <Card>
              {item.devices.map((device, index) => (
                <DeviceRow key={device.uuid} device={device} topLine={index > 0} />
              ))}
            </Card>
          </>
        )}
      />
    </BasePage>
  );
}

function HomeSwitcher() {
  const styles = useStyles();
  const { theme, size } = useLook();
  const t = useText();
  const { homeName, homeList = [] } = useMainPage() ?? {};

  async function ask() {
    const chosen = await choose(t('combined_please_select_family'), homeList);
    if (chosen) setHomeId(chosen);
  }

  if (!homeName) return null;
  return (
    <Press aria-label={homeName} style={styles.switcher} onPress={ask}>
      <Text numberOfLines={1} style={styles.name}>
        {homeName}
      </Text>
      <AppIcon name="common_next" size={size(30)} color={theme.textDefault} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  switcher: { flexDirection: 'row', alignItems: 'center', gap: size(8), height: size(110), paddingHorizontal: size(40) },
  name: { flexShrink: 1, fontSize: size(40), fontWeight: '600', color: theme.textDefault },
  content: { flexGrow: 1, paddingBottom: size(30) },
  room: { marginTop: size(30), marginHorizontal: size(58), fontSize: size(26), color: theme.listTextRight },
}));
