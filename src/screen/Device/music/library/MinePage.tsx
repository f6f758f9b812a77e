import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { MusicButton } from '../MusicButton';
import { useRouteHost } from '../useRouteHost';
import { ShownRows, useHostRows, type HostList } from './HostRows';
import { LibraryPage } from './LibraryPage';

export type Account = {
  picture: string;
  name: string;
  /** Whether it is a paying member, where the host tells. */
  member?: boolean;
  note?: string;
};

export type MineTab = HostList & { label: string };

type Props = {
  deviceId: string;
  account: Account;
  tabs: readonly MineTab[];
  /** Makes a new sheet. Resolves to the tab to turn to. */
  onAdd?: () => Promise<number | undefined>;
  /** Signs the account out. */
  onExit: () => unknown;
};

/** The account that is signed in on a host, and its own lists. */
export function MinePage({ deviceId, account, tabs, onAdd, onExit }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const device = useRouteHost(deviceId);
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [index, setIndex] = useState(0);

  async function exit() {
    await onExit();
    leave();
  }
  async function add() {
    const tab = await onAdd?.();
    if (tab !== undefined) setIndex(tab);
  }

  return (
    <LibraryPage device={device}>
      <View style={styles.account}>
        <CommonImage name="common/member" uri={account.picture} style={styles.picture} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {account.name}
          </Text>
          <View style={styles.membership}>
            {account.member === undefined ? null : (
              <CommonImage name={account.member ? 'music/vip' : 'music/vip_no_dark'} style={styles.member} />
            )}
            <Text numberOfLines={2} style={styles.note}>
              {account.note}
            </Text>
          </View>
        </View>
        <Button small kind="quiet" label={t('退出')} style={styles.exit} onPress={() => oneAtATime(exit)} />
      </View>
      <View style={styles.tabs}>
        <View style={styles.names}>
          <TabBar names={tabs.map(({ label }) => label)} index={index} onIndex={setIndex} />
        </View>
        {onAdd ? (
          <MusicButton label={t('add')} glyph="remote_add" width={40} color={theme.textDefault} onPress={() => oneAtATime(add)} />
        ) : null}
      </View>
      <Pager
        count={tabs.length}
        index={index}
        onIndex={setIndex}
        page={(each) => <Tab {...tabs[each]!} device={device} shown={each === index} />}
      />
    </LibraryPage>
  );
}

/** Loads again whenever it is turned to: the lists change on the host, too. */
function Tab({ load, shows, shown, ...look }: MineTab & { device: DeviceRecord; shown: boolean }) {
  const pages = useHostRows(look.device.uuid, load, shows);
  const wasShown = useRef(shown);
  const reload = useEffectEvent(pages.reloadSilently);
  useEffect(() => {
    if (shown && !wasShown.current) reload();
    wasShown.current = shown;
  }, [shown]);
  return <ShownRows {...look} pages={pages} />;
}

const useStyles = makeStyles((theme, size) => ({
  account: { marginTop: size(20), marginHorizontal: size(40), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  picture: { width: size(100), height: size(100), borderRadius: size(50) },
  words: { flex: 1, gap: size(10) },
  name: { fontSize: size(34), fontWeight: '500', color: theme.textDefault },
  membership: { minHeight: size(32), flexDirection: 'row', alignItems: 'center', gap: size(10) },
  member: { width: size(32), height: size(32) },
  note: { flexShrink: 1, fontSize: size(24), color: theme.text9 },
  exit: { width: 'auto', minWidth: size(140), minHeight: size(64) },
  tabs: { marginTop: size(24), marginHorizontal: size(20), flexDirection: 'row', alignItems: 'center' },
  names: { flex: 1 },
}));
