import { useImperativeHandle, useState, type Ref } from 'react';
import { View } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { AppIcon } from '../display/AppIcon';
import { ClearableInput } from './ClearableInput';
import { Press } from '../button/Press';

/** `clearText` empties the field without calling `searchEnd`. */
export type SearchHandle = { clearText: () => void };

type Props = {
  placeholderText?: string;
  /** When the text is submitted, and with an empty one when it is cleared. */
  searchEnd: (text: string) => void;
  /** On every change of the text. */
  onType?: (text: string) => void;
  /** The filter is open. */
  show?: boolean;
  /** The filter hides something: its button stays lit. */
  filtering?: boolean;
  /** What the filter button does. Without it there is none. */
  select?: () => void;
  ref?: Ref<SearchHandle>;
};

/** Stands above a list, and keeps its own distance from the page's edges. */
export function SearchFilterBar({ placeholderText, searchEnd, onType, show = false, filtering = false, select, ref }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const [text, setText] = useState('');
  useImperativeHandle(ref, () => ({ clearText: () => setText('') }));
  return (
    <View style={styles.bar}>
      <ClearableInput
        role="searchbox"
        aria-label={t('search')}
        placeholder={placeholderText}
        enterKeyHint="search"
        autoCorrect={false}
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          onType?.(typed);
        }}
        onSubmitEditing={() => searchEnd(text)}
        onClear={() => searchEnd('')}
        before={<AppIcon name="common_search" size={size(36)} color={theme.inputIcon} style={styles.glyph} />}
        boxStyle={[styles.surface, styles.field]}
      />
      {select ? (
        <Press
          aria-label={t('filter')}
          aria-expanded={show}
          hitSlop={size(4)}
          style={[styles.surface, styles.filter]}
          onPress={() => select()}
        >
          <AppIcon name="common_filter" size={size(40)} color={show || filtering ? theme.btnDefault : theme.textNameColor} />
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { flexDirection: 'row', gap: size(20), paddingHorizontal: size(28), paddingVertical: size(20) },
  surface: { height: size(80), borderRadius: size(40), backgroundColor: theme.inputBack, boxShadow: theme.cardShadow },
  field: { flex: 1, paddingHorizontal: size(30) },
  glyph: { marginRight: size(16) },
  filter: { width: size(80), alignItems: 'center', justifyContent: 'center' },
}));
