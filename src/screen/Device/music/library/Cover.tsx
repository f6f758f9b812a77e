import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { CommonImage } from '#/common/display/CommonImage';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton, HeaderRightButton } from '#/common/page/HeaderButtons';
import type { PictureName } from '#/img/picture';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { WhiteStatusBar } from '#/navigation/WhiteStatusBar';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { colors } from '../colors';

export type Favourite = { on: boolean; toggle: () => void };

/** How much of the way from one offset to the other has been scrolled. */
function share(offset: number, from: number, to: number) {
  'worklet';
  return Math.min(1, Math.max(0, (offset - from) / Math.max(1, to - from)));
}

type BandProps = { title: string; cover?: string; picture?: PictureName; scrolled: SharedValue<number> };

/** The cover with its title, which scrolls away with the songs and fades on its way. */
export function CoverBand({ title, cover, picture = 'music/test', scrolled }: BandProps) {
  const styles = useStyles();
  const { size } = useTheme();
  const { top } = useScreenScale();
  const from = size(100);
  const to = size(432) - top;
  const fade = useAnimatedStyle(() => ({ opacity: 1 - share(scrolled.value, from, to) }));
  return (
    <Animated.View style={[styles.band, fade]}>
      <CommonImage fills fit="cover" name={picture} uri={cover} />
      <View style={styles.veil} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </Animated.View>
  );
}

type BarProps = { title: string; favourite?: Favourite; scrolled: SharedValue<number>; collapsed: boolean };

/** The way back and the heart. They lie on the cover, and take the page's colours when that has scrolled away. */
export function CoverBar({ title, favourite, scrolled, collapsed }: BarProps) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const { top } = useScreenScale();
  const leave = useLeave();
  const color = collapsed ? theme.headerText : theme.onCover;
  const from = size(300);
  const to = size(432) - top;
  const appear = useAnimatedStyle(() => ({ opacity: share(scrolled.value, from, to) }));

  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      {collapsed ? null : <WhiteStatusBar />}
      <Animated.View style={[styles.ground, appear]} />
      <HeaderBar
        left={<HeaderBackButton color={color} onPress={leave} />}
        title={
          <Animated.Text role="heading" numberOfLines={1} style={[styles.small, appear]}>
            {title}
          </Animated.Text>
        }
      >
        {favourite ? (
          <HeaderRightButton
            text={t(favourite.on ? 'cancel_fav' : 'collect')}
            iconName={favourite.on ? 'music_fav' : 'music_cancel_fav'}
            iconSize={60}
            color={favourite.on ? theme.favourite : color}
            onPress={favourite.toggle}
          />
        ) : null}
      </HeaderBar>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  band: { height: size(520), overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, ...gradient(`linear-gradient(${theme.songLinearStart}, ${theme.songLinearEnd})`) },
  title: {
    position: 'absolute',
    left: size(40),
    right: size(10),
    bottom: size(24),
    fontSize: size(36),
    fontWeight: '500',
    color: theme.textDefault,
  },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: theme.background2 },
  small: { flexShrink: 1, fontSize: size(32), color: theme.textDefault },
}));
