import { useEffect, useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { show } from '#/common/overlay/show';
import { Press } from '#/common/button/Press';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useHomeId } from '#/core/account/session';
import { useOnEvents } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { onForeground } from '#/platform/appState';
import type { MainPageInfo } from '#/service/main';
import { makeStyles, useTheme } from '#/theme/theme';
import { isHomeless } from './shared/NoHome';
import { showInvitations, useWaitingInvitations } from '../Homes/shared/invitations';
import { HomeSwitcher } from './HomeSwitcher';

type Props = { page: MainPageInfo | undefined; /** In points. */ margin: number; /** Stands after the name. */ children?: ReactNode };

export function HomeHeader({ page, margin, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const homeId = useHomeId();
  // Kept after a switch, so that a home that is slow to load already has its name here, and the user can leave it again.
  const [homes = [], setHomes] = useState(page?.homeList);
  if (page?.homeList && page.homeList !== homes) setHomes(page.homeList);
  const homeless = isHomeless(page) && homes.length === 0;
  const name = page ? page.homeName : homes.find(({ value }) => value === homeId)?.label;

  return (
    <View style={[styles.header, { paddingLeft: margin, paddingRight: margin - size(22) }]}>
      {homeless ? null : (
        <Press
          aria-label={name || t('combined_please_select_family')}
          style={styles.home}
          onPress={() => show(() => <HomeSwitcher homes={homes} homeId={homeId} margin={margin} />)}
        >
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {name || page ? <AppIcon name="home_more" size={size(44)} color={theme.textDefault} /> : null}
        </Press>
      )}
      <View style={styles.between}>{children}</View>
      {homeless ? null : (
        <>
          <Tool name={t('speak')} glyph="home_vioce" onPress={() => goTo('SpeakScreen')} />
          <Tool name={t('search')} glyph="home_search" onPress={() => goTo('SearchScreen')} />
        </>
      )}
      <Notices />
    </View>
  );
}

function Notices() {
  const styles = useStyles();
  const t = useText();
  const [notices, setNotices] = useState(0);
  const invitations = useWaitingInvitations();
  const unread = notices + invitations;
  const count = () =>
    void ServiceApi.getSystemNotifyWaitViewCount({}, { silent: true }).then(
      (waiting) => setNotices(waiting ?? 0),
      () => {},
    );
  useOnEvents(['main_page_refresh'], count);
  // The app may have been away when a notice came.
  useEffect(() => onForeground(count), []);
  // The notices may have been read or deleted on the screen above.
  useOnReturn(() => notices > 0 && count());

  function open() {
    goTo('NoticeScreen');
    if (invitations > 0) void showInvitations().catch(() => {});
  }

  return (
    <Tool name={unread > 0 ? `${t('notify')} (${unread})` : t('notify')} glyph="home_notice" onPress={open}>
      {unread > 0 ? <View style={styles.dot} /> : null}
    </Tool>
  );
}

function Tool({ name, glyph, onPress, children }: { name: string; glyph: GlyphName; onPress: () => void; children?: ReactNode }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press aria-label={name} activeOpacity={0.6} style={styles.tool} onPress={onPress}>
      <AppIcon name={glyph} size={size(44)} color={theme.textDefault} />
      {children}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  header: { height: size(88), flexDirection: 'row' },
  home: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, maxWidth: size(450), fontSize: size(36), fontWeight: '600', color: theme.textDefault },
  between: { flex: 1, justifyContent: 'center' },
  tool: { width: size(88), alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: size(20),
    right: size(21),
    width: size(15),
    height: size(15),
    borderRadius: size(8),
    backgroundColor: theme.noticeDot,
  },
}));
