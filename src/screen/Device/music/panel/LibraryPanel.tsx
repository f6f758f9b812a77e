import { useIsFocused } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useFunChange } from '#/core/home/useFunChange';
import { useText } from '#/locales/text';
import { goTo, topRoute, type RouteName } from '#/navigation/goTo';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { ChipRow } from '../library/ChipRow';
import { MusicPlayerBar } from '../MusicPlayerBar';
import { MusicVolumeModal } from '../MusicVolumeModal';
import { SignInCard, type SignIn } from './SignInCard';

/** `current`: the library itself. */
export type Source = { name: string; current: boolean; open: () => void };

type Props = {
  device: DeviceRecord;
  /** The account at the music service. `funNo` is the function that tells of it. */
  account: {
    signedIn: boolean;
    isSignedIn: (value: string) => boolean;
    funNo: FunKey;
    picture: string;
    open: () => void;
    /** The screens that have nothing to show without it. Unless told, all above this one. */
    screens?: readonly RouteName[];
  };
  signIn: SignIn;
  onSignedIn: () => void;
  openSearch: () => void;
  /** What the host can play from. */
  sources?: readonly Source[];
  /** Sources and search are there without an account, too. */
  alwaysSearchable?: boolean;
  areas: readonly { glyph: GlyphName; label: string; open: () => void }[];
  onRefresh: () => void;
  /** The cards. `round` grows with each pull. */
  children: (round: number) => ReactNode;
};

/** The page of a host that plays from a music service's library: the way into that library, or to signing in. */
export function LibraryPanel(props: Props) {
  const { device, account, signIn, openSearch, sources = [], alwaysSearchable, areas } = props;
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const [round, setRound] = useState(0);
  const inFront = useIsFocused();
  const { uuid: deviceId, name: title } = device;

  const needsAccount = (route?: string) => !account.screens || account.screens.some((name) => name === route);
  useFunChange(deviceId, account.funNo, (value) => {
    const signedIn = account.isSignedIn(value);
    if (signedIn === account.signedIn) return;
    if (signedIn) props.onSignedIn();
    else if (!inFront && needsAccount(topRoute()?.name)) goTo('DeviceDetail', { deviceId, title });
  });

  async function refresh() {
    setRound(round + 1);
    props.onRefresh();
  }

  return (
    <>
      <PullToRefresh onRefresh={refresh}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {account.signedIn || alwaysSearchable ? (
            <>
              {sources.length > 0 ? (
                <ChipRow
                  names={sources.map(({ name }) => name)}
                  index={sources.findIndex(({ current }) => current)}
                  onIndex={(index) => sources[index]?.open()}
                />
              ) : null}
              <View style={styles.top}>
                <Press role="link" style={styles.search} onPress={openSearch}>
                  <AppIcon name="common_search" size={size(36)} color={theme.text9} />
                  <Text style={styles.placeholder}>{t('search_music1')}</Text>
                </Press>
                {account.signedIn ? (
                  <Press role="link" aria-label={t('mine')} hitSlop={10} onPress={account.open}>
                    <CommonImage name="common/member" uri={account.picture} style={styles.avatar} />
                  </Press>
                ) : (
                  <Press hitSlop={20} onPress={() => void signIn.start()}>
                    <Text style={styles.login}>{t('login')}</Text>
                  </Press>
                )}
              </View>
            </>
          ) : null}
          {account.signedIn ? (
            <>
              <View style={styles.areas}>
                {areas.map(({ glyph, label, open }) => (
                  <Press key={glyph} role="link" style={styles.area} onPress={open}>
                    <AppIcon name={glyph} size={size(52)} color={theme.songIcon} />
                    <Text numberOfLines={2} style={styles.areaName}>
                      {label}
                    </Text>
                  </Press>
                ))}
              </View>
              {props.children(round)}
            </>
          ) : (
            <SignInCard {...signIn} />
          )}
        </ScrollView>
      </PullToRefresh>
      <MusicPlayerBar device={device} />
      <MusicVolumeModal device={device} />
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  content: { paddingBottom: size(40) },
  top: { marginTop: size(10), marginHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  search: {
    flex: 1,
    height: size(72),
    paddingHorizontal: size(28),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(16),
    borderRadius: size(36),
    backgroundColor: theme.inputBgColor,
  },
  placeholder: { fontSize: size(28), color: theme.inputPlaceHolder },
  avatar: { width: size(68), height: size(68), borderRadius: size(34) },
  login: { fontSize: size(28), color: theme.musicTabSelectText },
  areas: { marginVertical: size(40), marginHorizontal: size(10), flexDirection: 'row' },
  // A long name gets more of the row than a short one.
  area: { flexGrow: 1, flexShrink: 1, minHeight: size(100), alignItems: 'center', gap: size(14) },
  areaName: { paddingHorizontal: size(4), textAlign: 'center', fontSize: size(24), color: theme.textDefault },
}));
