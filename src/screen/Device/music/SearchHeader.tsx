import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppIcon } from '#/common/display/AppIcon';
import { ClearableInput } from '#/common/input/ClearableInput';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { goBack } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = {
  placeholder: string;
  /** What it holds at first. Another `key` begins anew. */
  start?: string;
  /** False where the page offers something else first. */
  autoFocus?: boolean;
  /** The page is white by day, so that the field is grey. */
  onWhite?: boolean;
  /** On every change of the text. */
  onType?: (text: string) => void;
  /** When the text is submitted, and with an empty one when it is cleared. */
  onSearch?: (text: string) => void;
};

/** The top of a search page: the way back, and the field. */
export function SearchHeader({ placeholder, start = '', autoFocus = true, onWhite, onType, onSearch }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { top } = useSafeAreaInsets();
  const [text, setText] = useState(start);
  return (
    <View style={[styles.header, { marginTop: top }]}>
      <HeaderBackButton onPress={goBack} />
      <ClearableInput
        role="searchbox"
        placeholder={placeholder}
        enterKeyHint="search"
        autoFocus={autoFocus}
        autoCorrect={false}
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          onType?.(typed);
        }}
        onSubmitEditing={() => onSearch?.(text)}
        onClear={() => onSearch?.('')}
        before={<AppIcon name="common_search" size={size(36)} color={theme.inputIcon} style={styles.glyph} />}
        boxStyle={[styles.field, onWhite && styles.grey]}
      />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  header: { height: size(100), paddingRight: size(28), flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, minHeight: size(74), paddingHorizontal: size(30), borderRadius: size(37), backgroundColor: theme.inputBack },
  grey: { backgroundColor: theme.dialogInputBg },
  glyph: { marginRight: size(12) },
}));
