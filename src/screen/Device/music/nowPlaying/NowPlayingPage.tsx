import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { useText } from '#/locales/text';
import { goBack } from '#/navigation/goTo';
import { WhiteStatusBar } from '#/navigation/WhiteStatusBar';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { CoverBackdrop } from './CoverBackdrop';

type Props = {
  cover: string;
  title: string;
  subtitle?: string;
  /** For a title that names the host: a dot beside it tells whether that is online. */
  online?: boolean;
  headerRight?: ReactNode;
  children: ReactNode;
};

/** The frame of every now-playing page: its cover, blurred until only colour is left, under a white header. The same in both themes. */
export function NowPlayingPage({ cover, title, subtitle, online, headerRight, children }: Props) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const { top, bottom } = useSafeAreaInsets();
  const t = useText();
  const heading = (
    <View style={styles.heading}>
      <View style={styles.titleLine}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {online === undefined ? null : (
          <View role="img" aria-label={t(online ? 'online' : 'offline')} style={[styles.dot, !online && styles.offline]} />
        )}
      </View>
      {subtitle ? (
        <Text numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </Text>
      ) : null}
    </View>
  );
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <CoverBackdrop cover={cover} />
      <WhiteStatusBar />
      <HeaderBar left={<HeaderBackButton color={theme.onCover} onPress={goBack} />} title={heading}>
        {headerRight}
      </HeaderBar>
      {children}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, backgroundColor: theme.behindCover },
  // Both lines together fit the header with larger texts, too.
  heading: { flexShrink: 1, alignItems: 'center' },
  titleLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: size(16) },
  dot: { width: size(16), height: size(16), borderRadius: size(8), backgroundColor: theme.onlineDot },
  offline: { backgroundColor: theme.offlineDot },
  title: { flexShrink: 1, fontSize: size(32), lineHeight: size(38), fontWeight: '500', color: theme.onCover },
  subtitle: { maxWidth: '100%', fontSize: size(24), lineHeight: size(29), color: theme.onCoverSub },
}));
