import { useNavigation } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton, HeaderRightButton } from '#/common/page/HeaderButtons';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { headerOptions } from './headerOptions';
import type { HeaderRow, Params } from './row';
import { HeaderSlot } from './useHeader';

export function Header({ row, params }: { row: HeaderRow; params?: Params }) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme();
  const { top } = useSafeAreaInsets();
  const slot = use(HeaderSlot);
  const fromScreen = useSyncExternalStore(slot.follow, slot.get);
  const navigation = useNavigation();
  // A screen that has saved is still there while it leaves, and a second tap would save again.
  const onRight = fromScreen.onRight && (() => navigation.isFocused() && fromScreen.onRight?.());
  const options = headerOptions(row, params, { ...fromScreen, onRight }, t);
  if (!options) return null;

  const { title, left, right } = options;
  const leftButton = left.text ? (
    <View style={styles.leftText}>
      <HeaderRightButton text={t(left.text)} onPress={left.press} />
    </View>
  ) : (
    <HeaderBackButton onPress={left.press} />
  );
  return (
    <View style={{ paddingTop: top, backgroundColor: theme[row.background ?? 'background'] }}>
      <HeaderBar title={title} left={leftButton}>
        {fromScreen.rightBtn ??
          right.map(({ text, glyph, size, color, pill, press }) => (
            <HeaderRightButton
              key={text}
              text={t(text)}
              iconName={glyph}
              iconSize={size}
              color={color && theme[color]}
              pill={pill}
              onPress={press}
            />
          ))}
      </HeaderBar>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ leftText: { paddingLeft: size(14) } }));
