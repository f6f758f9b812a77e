import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { PictureName } from '#/img/picture';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { AppIcon, type GlyphName } from '../display/AppIcon';
import { CommonImage, type Props as ImageProps } from '../display/CommonImage';
import { Press } from '../button/Press';
import { ToggleSwitch } from '../button/ToggleSwitch';

export type Props = {
  title: string;
  /** A second line that says what the row does. */
  explain?: string;
  value?: string;
  /** A red dot after the value: something waits there. */
  badge?: boolean;
  /** A switch at the end. It flips when `value` does, so its owner may ask first. */
  toggle?: { value: boolean; onChange: (value: boolean) => unknown };
  /** Puts a help mark after the title. A tap on either calls it. */
  onHelp?: () => void;
  /** The row stands on a picture or a coloured page. */
  onPicture?: boolean;
  /** Before the title: a glyph or a picture. */
  icon?: GlyphName;
  iconColor?: string;
  picture?: PictureName;
  /** Whatever else stands before the title: a logo, a status light. */
  before?: ReactNode;
  /** A round picture before the value. */
  avatar?: Pick<ImageProps, 'name' | 'uri'>;
  /** Whatever else stands before the value: a glyph, a badge, a tick. */
  children?: ReactNode;
  /** There is a button among the `children`. */
  hasButton?: boolean;
  /** The arrow at the end. A row that can be pressed has one unless this is false. `down` is for a row that opens a wheel. */
  arrow?: boolean | 'down';
  topLine?: boolean;
  bottomLine?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
};

/** A value of up to so many characters is shown whole. A longer one gives way to the title first. */
const SHORT = 16;

/** A row of a `Card`: the setting on the left, its value on the right. */
export function ListSettingItem(props: Props) {
  const { title, explain, value, toggle, icon, picture, avatar, children, topLine, bottomLine, disabled, onPicture, onHelp, onPress } =
    props;
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const ink = onPicture && styles.onPicture;
  const style = [styles.row, topLine && styles.topLine, bottomLine && styles.bottomLine, props.style];
  // A button can't contain another. So in a row with a help mark, only the end of the row is the button.
  const End = onHelp && onPress ? Press : View;
  const endProps = End === Press && {
    'aria-label': [title, value].join(' ').trim(),
    hitSlop: size(30),
    disabled,
    onPress: () => onPress?.(),
  };
  const TitleLine = onHelp ? Press : View;
  const helpProps = onHelp && { 'aria-label': `${t('help')}: ${title}`, hitSlop: size(28), onPress: () => onHelp() };
  const content = (
    <View style={[styles.content, disabled && styles.disabled]}>
      <AppIcon name={icon} size={size(40)} color={props.iconColor ?? theme.text6} />
      {picture ? <CommonImage name={picture} style={styles.picture} /> : null}
      {props.before}
      <View style={styles.words}>
        <TitleLine {...helpProps} style={styles.titleLine}>
          <Text numberOfLines={2} style={[styles.title, ink, props.titleStyle]}>
            {title}
          </Text>
          {onHelp ? <AppIcon name="common_help" size={size(32)} color={theme.helpIcon} /> : null}
        </TitleLine>
        {explain ? <Text style={[styles.explain, ink]}>{explain}</Text> : null}
      </View>
      <End {...endProps} style={[styles.right, value !== undefined && value.length > SHORT && styles.yielding]}>
        {avatar ? <CommonImage {...avatar} style={styles.avatar} /> : null}
        {children}
        {value ? (
          <Text numberOfLines={2} style={[styles.value, ink, props.valueStyle]}>
            {value}
          </Text>
        ) : null}
        {props.badge ? <View style={styles.badge} /> : null}
        {toggle ? (
          <ToggleSwitch name={title} value={toggle.value} disabled={disabled} onPicture={onPicture} onValueChange={toggle.onChange} />
        ) : null}
        {(props.arrow ?? onPress) ? (
          <AppIcon name={props.arrow === 'down' ? 'common_down' : 'common_next'} size={size(30)} color={theme.listTextRightIcon} />
        ) : null}
      </End>
    </View>
  );
  if (!onPress || onHelp) return <View style={style}>{content}</View>;
  return (
    // VoiceOver finds no button in another. So it goes to the texts of such a row, and a double tap on one of them presses the row.
    <Press accessible={!props.hasButton} activeOpacity={0.5} disabled={disabled} style={style} onPress={() => onPress()}>
      {content}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(100), paddingRight: size(30), justifyContent: 'center', borderColor: theme.listLine },
  topLine: { borderTopWidth: StyleSheet.hairlineWidth },
  bottomLine: { borderBottomWidth: StyleSheet.hairlineWidth },
  content: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  disabled: { opacity: 0.7 },
  picture: { width: size(40), height: size(40) },
  words: { flexShrink: 1, maxWidth: size(600), paddingVertical: size(20), gap: size(4) },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: size(10) },
  explain: { fontSize: size(24), lineHeight: size(40), color: theme.listTextSub },
  badge: { width: size(12), height: size(12), borderRadius: size(6), backgroundColor: theme.noticeDot },
  onPicture: { color: theme.white },
  title: { flexShrink: 1, fontSize: size(28), color: theme.listTextMain },
  right: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: size(8) },
  yielding: { flexShrink: 1000, minWidth: size(260), justifyContent: 'flex-end' },
  avatar: { width: size(70), height: size(70), borderRadius: size(35) },
  value: { flexShrink: 1, maxWidth: size(380), textAlign: 'right', fontSize: size(28), color: theme.listTextRight },
}));
