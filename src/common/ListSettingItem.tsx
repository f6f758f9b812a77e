import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { PictureName } from '#/img/picture';
import { makeStyles, useLook } from '#/theme/theme';
import { AppIcon, type GlyphName } from './AppIcon';
import { CommonImage, type Props as ImageProps } from './CommonImage';
import { Press } from './Press';

type Props = {
  title: string;
  value?: string;
  /** Before the title: a glyph or a picture. */
  icon?: GlyphName;
  iconColor?: string;
  picture?: PictureName;
  /** A round picture before the value. */
  avatar?: Pick<ImageProps, 'name' | 'uri'>;
  /** Whatever else stands before the value: a glyph, a badge, a tick. */
  children?: ReactNode;
  /** A row that can be pressed has one, unless this is false. */
  arrow?: boolean;
  topLine?: boolean;
  bottomLine?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
};

/** A value of up to so many letters is shown whole; a longer one shares the row with a long title. */
const SHORT = 16;

/** A row of a `Card`: what it is on the left, how it stands on the right. */
export function ListSettingItem(props: Props) {
  const { title, value, icon, picture, avatar, children, topLine, bottomLine, disabled, onPress } = props;
  const styles = useStyles();
  const { theme, size } = useLook();
  const style = [styles.row, topLine && styles.topLine, bottomLine && styles.bottomLine, props.style];
  const content = (
    <View style={[styles.content, disabled && styles.disabled]}>
      <AppIcon name={icon} size={size(40)} color={props.iconColor ?? theme.text6} />
      {picture ? <CommonImage name={picture} style={styles.picture} /> : null}
      <Text numberOfLines={1} style={[styles.title, props.titleStyle]}>
        {title}
      </Text>
      <View style={[styles.right, value !== undefined && value.length > SHORT && styles.yielding]}>
        {avatar ? <CommonImage {...avatar} style={styles.avatar} /> : null}
        {children}
        {value ? (
          <Text numberOfLines={2} style={[styles.value, props.valueStyle]}>
            {value}
          </Text>
        ) : null}
        {(props.arrow ?? onPress) ? <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} /> : null}
      </View>
    </View>
  );
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Press activeOpacity={0.5} disabled={disabled} style={style} onPress={() => onPress()}>
      {content}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(100), paddingRight: size(30), justifyContent: 'center', borderColor: theme.listLine },
  topLine: { borderTopWidth: StyleSheet.hairlineWidth },
  bottomLine: { borderBottomWidth: StyleSheet.hairlineWidth },
  content: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  disabled: { opacity: 0.4 },
  picture: { width: size(40), height: size(40) },
  title: { flexShrink: 1, maxWidth: size(600), fontSize: size(28), color: theme.listTextMain },
  right: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: size(8) },
  yielding: { flexShrink: 1 },
  avatar: { width: size(70), height: size(70), borderRadius: size(35) },
  value: { flexShrink: 1, maxWidth: size(380), textAlign: 'right', fontSize: size(28), color: theme.listTextRight },
}));
