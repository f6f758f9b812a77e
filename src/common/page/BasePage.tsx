import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { CommonEmptyView } from './CommonEmptyView';
import { CommonImage } from '../display/CommonImage';
import { HeaderBar } from './HeaderBar';
import { HeaderBackButton, HeaderRightButton, type RightButton } from './HeaderButtons';
import { PageBody } from './PageBody';

type HeaderProps = {
  headerTitle?: ReactNode;
  /** Called by the back button instead of going back. */
  headerLeftPress?: () => void;
  headerRight?: readonly RightButton[];
};

type BackdropProps = {
  /** In the dark theme: a little night sky at the top. */
  showDarkBg?: boolean;
  /** In the light theme: a little sky at the top, for the tabs. */
  showSky?: boolean;
  /** In the light theme: daylight over the whole page, for the pages of devices. */
  showLightBg?: boolean;
  /** In the dark theme: the Home tab's sky. */
  showHomeBg?: boolean;
};

type Props = HeaderProps &
  BackdropProps & {
    /** Stands in the header's place, from the screen's very top. */
    customHeader?: ReactNode;
    showHeader?: boolean;
    /** Without a header: whether the content still begins below the status bar. */
    showNoHeader?: boolean;
    showEmpty?: boolean;
    /** Keeps the content above the home indicator. */
    bottomSafe?: boolean;
    /** Style of the content's box. */
    style?: StyleProp<ViewStyle>;
    children?: ReactNode;
  };

/** The frame of a screen whose route has no header of the stack. */
export function BasePage({ customHeader, showHeader = true, showNoHeader = true, showEmpty, bottomSafe, style, children, ...rest }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, bottomSafe && { paddingBottom: bottom + size(20) }]}>
      <Backdrop {...rest} />
      {customHeader ?? <View style={(showHeader || showNoHeader) && { paddingTop: top }}>{showHeader ? <Header {...rest} /> : null}</View>}
      <PageBody>{showEmpty ? <CommonEmptyView type="common" /> : <View style={[styles.content, style]}>{children}</View>}</PageBody>
    </View>
  );
}

function Header({ headerTitle, headerLeftPress, headerRight = [] }: HeaderProps) {
  const styles = useStyles();
  const { theme } = useTheme();
  const navigation = useNavigation();
  return (
    <HeaderBar title={headerTitle} left={<HeaderBackButton onPress={headerLeftPress ?? (() => navigation.goBack())} />}>
      {headerRight.map((button, index) => (
        <HeaderRightButton
          key={index}
          color={button.iconName ? theme.titleTextColor : theme.headerRight}
          {...button}
          textStyle={[styles.rightText, button.textStyle]}
        />
      ))}
    </HeaderBar>
  );
}

function Backdrop({ showDarkBg, showSky, showLightBg, showHomeBg }: BackdropProps) {
  const styles = useStyles();
  const dark = useTheme().scheme === 'dark';
  const hasSkyPicture = dark ? showDarkBg : showSky;
  return (
    <View style={styles.backdrop}>
      {hasSkyPicture ? <CommonImage name="common/page_top_dark" fit="fill" style={[styles.top, !dark && styles.pale]} /> : null}
      {dark && showDarkBg ? <View style={styles.nightSky} /> : null}
      {dark && showHomeBg ? <View style={styles.homeSky} /> : null}
      {!dark && showLightBg ? <CommonImage name="common/page_light" fills /> : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, backgroundColor: theme.background },
  content: { flex: 1 },
  rightText: { fontSize: size(28) },
  backdrop: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  top: { position: 'absolute', width: '100%', height: size(420) },
  // Small words of the header stand on it.
  pale: { opacity: 0.3 },
  nightSky: { position: 'absolute', width: '100%', height: size(420), ...gradient(theme.nightSky) },
  homeSky: { position: 'absolute', width: '100%', height: size(480), ...gradient(theme.homeSky) },
}));
