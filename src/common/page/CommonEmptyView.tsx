import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Button } from '../button/Button';
import { Press } from '../button/Press';
import { CommonImage } from '../display/CommonImage';

type Props = {
  type?: 'time' | 'common' | 'music' | 'scene' | 'net' | 'home' | 'x' | 'device' | 'data' | 'log';
  title?: string;
  /** Stands under the title. */
  children?: ReactNode;
  /** With it there is a button, which says "Add" unless `btnText` is given. */
  onPress?: () => void;
  btnText?: string;
  /** What a tap on the drawing does when `children` hold the button. Otherwise it does what the button does. */
  onPicture?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Stands in the place of a list that has nothing to show. */
export function CommonEmptyView({ type, title, children, onPress, btnText, onPicture = onPress, style }: Props) {
  const styles = useStyles();
  const t = useText();
  const picture = type ? (`empty/no_${type}_dark` as const) : 'empty/none';
  return (
    <View style={[styles.empty, style]}>
      {onPicture ? (
        // Some drawings show a plus, which invites a tap. A screen reader has the button.
        <Press aria-hidden tabIndex={-1} style={styles.picture} onPress={() => onPicture()}>
          <CommonImage name={picture} fills fit="contain" />
        </Press>
      ) : (
        <CommonImage name={picture} style={styles.picture} />
      )}
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {children}
      {onPress ? <Button small kind="quiet" label={btnText ?? t('add')} style={title ? styles.button : null} onPress={onPress} /> : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  empty: { flexGrow: 1, flexShrink: 1, paddingHorizontal: size(56), alignItems: 'center', justifyContent: 'center' },
  // In a low window the picture gives way, so that the button stays in sight.
  picture: { width: size(400), height: size(400), minHeight: 0, flexShrink: 1 },
  title: { textAlign: 'center', fontSize: size(28), color: theme.contentTextColor },
  button: { marginTop: size(80) },
}));
