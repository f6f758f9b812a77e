import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { TabBar } from '#/common/page/TabBar';
import type { Page } from '#/core/loading/pager';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { SearchHeader } from '../SearchHeader';
import { SongList } from '../SongList';
import type { SongRow } from '../songRow';
import { useRouteHost } from '../useRouteHost';
import type { Area } from './family';
import { ShownRows, useHostRows, type HostList } from './HostRows';
import { LibraryPage } from './LibraryPage';
import { PlayAll } from './PlayAll';
import { remember, SearchHistory } from './SearchHistory';

type SearchTab = Pick<HostList, 'marks'> & {
  label: string;
  load: (read: ReadHost, page: number, text: string) => Promise<Page<SongRow>>;
  playsAll?: boolean;
};

type Hub = {
  areas?: readonly Area[];
  /** The host's recommended songs. */
  recommended?: HostList['load'];
};

type Props = {
  deviceId: string;
  tabs: readonly SearchTab[];
  /** What stands there before a search, with the history. Without it there is neither. */
  hub?: Hub;
  /** Without it nothing tells what plays. */
  bar?: boolean;
};

/** Searches a host's library. What is found belongs to the text that was submitted, whatever is typed afterwards. */
export function SearchPage({ deviceId, tabs, hub, bar }: Props) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const [old, setOld] = useState({ text: '', taps: 0 });
  const [search, setSearch] = useState<{ text: string; count: number }>();
  const [index, setIndex] = useState(0);
  const tab = tabs[index]!;
  // Loaded here, so that they are still there when the user returns from what was found.
  const recommended = useHostRows<SongRow>(deviceId, async (...asked) => hub?.recommended?.(...asked) ?? { items: [], more: false });

  function submit(text: string) {
    if (!text) return;
    if (hub) remember(deviceId, text);
    setSearch((last) => ({ text, count: (last?.count ?? 0) + 1 }));
  }

  function repeat(text: string) {
    setOld({ text, taps: old.taps + 1 });
    submit(text);
  }

  return (
    <LibraryPage device={device} bar={bar}>
      <SearchHeader
        key={old.taps}
        placeholder={t('search_music')}
        start={old.text}
        autoFocus={!hub}
        onWhite
        onType={(text) => !text && setSearch(undefined)}
        onSearch={submit}
      />
      {search ? (
        <>
          <TabBar names={tabs.map(({ label }) => label)} index={index} onIndex={setIndex} />
          <Found key={`${index} ${search.count}`} device={device} text={search.text} tab={tab} />
        </>
      ) : hub ? (
        <HubView areas={hub.areas} recommended={hub.recommended && recommended} device={device} onSearch={repeat} />
      ) : null}
    </LibraryPage>
  );
}

function Found({ device, text, tab: { load, marks, playsAll } }: { device: DeviceRecord; text: string; tab: SearchTab }) {
  const pages = useHostRows(device.uuid, (read, page) => load(read, page, text));
  return (
    <>
      {playsAll ? <PlayAll rows={pages.items} total={0} /> : null}
      <ShownRows marks={marks} device={device} pages={pages} />
    </>
  );
}

type HubViewProps = Pick<Hub, 'areas'> & {
  recommended?: ReturnType<typeof useHostRows<SongRow>>;
  device: DeviceRecord;
  onSearch: (text: string) => void;
};

function HubView({ areas = [], recommended, device, onSearch }: HubViewProps) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const above = (
    <View style={styles.hub}>
      {areas.length > 0 ? (
        <View style={styles.areas}>
          {areas.map(({ glyph, label, open }) => (
            <Press key={label} style={styles.area} onPress={() => open(device.uuid, t(label))}>
              <AppIcon name={glyph} size={size(52)} color={theme.songIcon} />
              <Text numberOfLines={2} style={styles.label}>
                {t(label)}
              </Text>
            </Press>
          ))}
        </View>
      ) : null}
      <SearchHistory deviceId={device.uuid} onPress={onSearch} />
      {recommended ? (
        <Text role="heading" style={styles.title}>
          {t('recommended_songs')}
        </Text>
      ) : null}
    </View>
  );
  return recommended ? (
    <SongList pages={recommended} above={above} />
  ) : (
    <ScrollView keyboardShouldPersistTaps="handled">{above}</ScrollView>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  hub: { paddingHorizontal: size(40), paddingTop: size(20) },
  areas: { paddingBottom: size(20), flexDirection: 'row', justifyContent: 'space-between' },
  area: { flex: 1, paddingVertical: size(16), alignItems: 'center', gap: size(16) },
  label: { textAlign: 'center', fontSize: size(24), color: theme.textDefault },
  title: { marginTop: size(30), marginBottom: size(10), fontSize: size(30), fontWeight: '500', color: theme.textDefault },
}));
