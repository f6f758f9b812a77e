import { StyleSheet, Text, View } from 'react-native';
import { useTransitionStyle } from '#/common/button/useTransitionStyle';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { useLeave } from '#/navigation/useLeave';
import { WhiteStatusBar } from '#/navigation/WhiteStatusBar';
import { gradient } from '#/platform/gradient';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { MotionView } from '#/platform/motion';
import { useTextScale } from '#/platform/textSize';
import type { RoomStatusItem } from '#/service/room';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow, useScreenScale } from '#/theme/useScreenScale';
import { colors } from '../shared/colors';
import { roomPicture } from '../shared/roomPicture';

/** Heights in design units. The strip's is without the status bar. */
const PICTURE = 380;
export const STRIP = 100;

/** In points. A low window shows half of the picture, so that the room's devices are in sight. */
export function usePictureHeight() {
  const { size } = useTheme();
  return size(useIsLow() ? PICTURE / 2 : PICTURE);
}

/** In points. */
export const useReadingsHeight = () => useTheme().size(100) * useTextScale();

type Props = { background: Parameters<typeof roomPicture>[0]; readings: readonly RoomStatusItem[] };

/** The part of the page that scrolls away: the picture and the room's readings. */
export function RoomHeader({ background, readings }: Props) {
  const styles = useStyles();
  const { theme, size, scheme } = useTheme();
  const height = useReadingsHeight();
  const picture = roomPicture(background);
  return (
    <>
      <View style={{ height: usePictureHeight() }}>
        <View style={styles.picture}>
          <CommonImage fills {...picture} style={picture.uri ? null : styles.enlarged} />
        </View>
        <View style={[styles.veil, scheme === 'dark' && styles.night]}>
          {scheme === 'dark' ? null : <CommonImage fills fit="fill" name="home/room_top_bg" />}
        </View>
      </View>
      {readings.length > 0 ? (
        <HorizontalScroll style={{ height }} contentContainerStyle={styles.readings}>
          {readings.map(({ name, iconUrl, val, title }) => (
            <View key={name} accessible style={styles.reading}>
              <View style={styles.measure}>
                {hasIcon(iconUrl) ? <AppIcon name={iconUrl} size={size(36)} color={theme.textDefault} /> : null}
                <Text allowFontScaling={false} style={[styles.value, { fontSize: size(32) }]}>
                  {val}
                </Text>
              </View>
              <Text style={styles.caption}>{title}</Text>
            </View>
          ))}
        </HorizontalScroll>
      ) : null}
    </>
  );
}

/** The way back and the room's name. It lies on the picture, and takes the page's colour when that has scrolled away. */
export function RoomStrip({ title, collapsed }: { title: string; collapsed: boolean }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { top } = useScreenScale();
  const leave = useLeave();
  const fade = useTransitionStyle(300);
  const color = collapsed ? theme.titleTextColor : theme.white;

  return (
    <View style={[styles.strip, { height: top + size(STRIP), paddingTop: top }]}>
      {collapsed ? null : <WhiteStatusBar />}
      <MotionView style={[styles.cover, fade, { opacity: collapsed ? 1 : 0 }]} />
      <HeaderBar
        left={<HeaderBackButton color={color} onPress={leave} />}
        title={
          <Text role="heading" numberOfLines={1} style={[styles.title, { color }]}>
            {title}
          </Text>
        }
      />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  picture: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  // From its upper left corner, so that the title stands on the calm wall.
  enlarged: { width: '130%', height: size(546) },
  // Where a point isn't a whole number of pixels, a line of the picture would show below it.
  veil: { ...StyleSheet.absoluteFill, bottom: -1 },
  night: gradient(theme.nightVeil),
  readings: { flexGrow: 1, paddingHorizontal: size(12) },
  reading: { flexGrow: 1, paddingHorizontal: size(4), alignItems: 'center', gap: size(4) },
  measure: { flexDirection: 'row', alignItems: 'center', gap: size(8) },
  value: { fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.textDefault },
  caption: { fontSize: size(24), color: theme.title },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, justifyContent: 'center' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: theme.background },
  title: { flexShrink: 1, fontSize: size(32), fontWeight: '500' },
}));
