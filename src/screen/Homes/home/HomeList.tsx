import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomBtnBox } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { Card } from '#/common/list/Card';
import { CardColumns } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useHomeId } from '#/core/account/session';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { HomeListEntry } from '#/service/home';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { shownHomes } from './shownHomes';

/** A home's card counts its rooms and devices. */
const shows = ['homes', 'rooms', 'devices'] as const;

export function useHomes() {
  const homes = useLoad((options) => ServiceApi.getFamilyHomeManageList({}, options), [], { shows });
  // The list outlives the current home, which may be deleted from here.
  useOnEvents(['home_change'], homes.reloadSilently);
  return homes;
}

type Actions = {
  /** A tap on a home's card. */
  onOpen?: (home: HomeListEntry) => void;
  /** Gives each home but the current one a button. */
  onEnter?: (home: HomeListEntry) => void;
};

/** The page of the user's homes, with its search and the way to a new one. */
export function HomeList({ homes, ...actions }: Actions & { homes: ReturnType<typeof useHomes> }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const currentId = useHomeId();
  const [search, setSearch] = useState('');
  const shown = shownHomes(homes.data?.lst ?? [], currentId, search);
  return (
    <BasePage headerTitle={t('combined_family_manage')}>
      <SearchFilterBar placeholderText={t('请输入家庭名称')} searchEnd={setSearch} />
      {homes.data ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom + size(150) }}>
          <CardColumns
            cards={shown.map((home) => (
              <HomeCard key={home.homeId} {...actions} home={home} isCurrent={home.homeId === currentId} />
            ))}
          />
          {shown.length === 0 && actions.onOpen ? <CommonEmptyView type="home" title={t('no_data')} /> : null}
        </ScrollView>
      ) : (
        <NotLoaded {...homes} />
      )}
      <BottomBtnBox style={styles.foot} okText={t('combined_create_family')} okPress={() => goTo('AddHomeScreen')} />
    </BasePage>
  );
}

function HomeCard({ home, isCurrent, onOpen, onEnter }: Actions & { home: HomeListEntry; isCurrent: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const content = (
    <>
      <CommonImage name="home/home_logo_dark" style={styles.logo} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {home.homeName}
        </Text>
        {home.homeDesc ? <Text style={styles.desc}>{home.homeDesc}</Text> : null}
      </View>
      {isCurrent ? <Text style={styles.current}>{t('当前家庭')}</Text> : null}
      {onEnter && !isCurrent ? (
        <Press aria-label={`${t('enter')}: ${home.homeName}`} hitSlop={size(16)} style={styles.enter} onPress={() => onEnter(home)}>
          <Text style={styles.enterText}>{t('enter')}</Text>
        </Press>
      ) : null}
    </>
  );
  return (
    <Card>
      {onOpen ? (
        <Press style={styles.row} onPress={() => onOpen(home)}>
          {content}
        </Press>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </Card>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  foot: { backgroundColor: theme.cardBackground },
  row: {
    minHeight: size(120),
    paddingVertical: size(20),
    paddingRight: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(20),
  },
  logo: { width: size(60), height: size(60) },
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
  current: { fontSize: size(28), color: theme.categoryRunOn },
  enter: {
    height: size(56),
    paddingHorizontal: size(23),
    justifyContent: 'center',
    borderRadius: size(16),
    backgroundColor: theme.enterTint,
  },
  enterText: { fontSize: size(24), color: theme.categoryRunOn },
}));
