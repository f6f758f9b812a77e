import { Keyboard, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { ClearableInput } from '#/common/input/ClearableInput';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { readUnits } from '#/core/home/readPages';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useOnReturn } from '#/navigation/useOnReturn';
import { makeStyles, useTheme } from '#/theme/theme';
import { useDone } from '../useDone';
import { useCurrentUnits } from '../units';
import { SearchQuickResultList } from './SearchQuickResultList';
import { SearchResultList } from './SearchResultList';
import { SearchSuggestPanel } from './SearchSuggestPanel';
import { useSearch } from './useSearch';

/** Finds the home's devices, scenes and rooms by name. */
export default function SearchScreen() {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const leave = useDone();
  const { text, found, changeText, submitText, searchAgain } = useSearch();
  const { data, reload } = useLoad(async (options) => readUnits((await ServiceApi.getSuggestSearchUnits({}, options)).list), [], {
    retries: true,
  });
  useOnReturn(reload);
  useOnEvents(['scenes_changed', 'rights_changed', 'pushes_missed'], searchAgain);
  const suggested = useCurrentUnits(data ?? []);
  const matches = useCurrentUnits(found?.units ?? []);

  function take(name: string) {
    Keyboard.dismiss();
    submitText(name);
  }

  function results() {
    if (!found) return null;
    if (matches.length === 0) return <CommonEmptyView type="data" title={t('no_data')} />;
    return found.isFull ? <SearchResultList units={matches} /> : <SearchQuickResultList units={matches} onSubmit={take} />;
  }

  return (
    <BasePage showHeader={false}>
      <View style={styles.bar}>
        <HeaderBackButton color={theme.headerText} onPress={leave} />
        <ClearableInput
          role="searchbox"
          placeholder={t('enter_search_content')}
          enterKeyHint="search"
          returnKeyLabel={t('search')}
          autoCorrect={false}
          value={text}
          onChangeText={changeText}
          onSubmitEditing={() => submitText(text)}
          before={<AppIcon name="common_search" size={size(36)} color={theme.inputIcon} />}
          boxStyle={styles.field}
        />
      </View>
      {/* The suggestions stay mounted behind the results, so that they stay folded or unfolded. */}
      <View style={text ? styles.away : styles.fill}>
        <SearchSuggestPanel units={suggested} />
      </View>
      {results()}
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { flexDirection: 'row', alignItems: 'center', gap: size(24), paddingRight: size(28), marginBottom: size(14) },
  field: {
    flex: 1,
    minHeight: size(74),
    paddingHorizontal: size(30),
    gap: size(16),
    borderRadius: size(37),
    backgroundColor: theme.inputBack,
    boxShadow: theme.cardShadow,
  },
  fill: { flex: 1 },
  away: { display: 'none' },
}));
