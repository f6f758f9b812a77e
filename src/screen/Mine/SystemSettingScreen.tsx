import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { choose } from '#/common/ask/choose';
import { toast } from '#/common/ask/toast';
import { BasePage } from '#/common/page/BasePage';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { changeLanguage, languageArr, languageStrArr, useLanguageChoice } from '#/locales/language';
import { textNow, useText, type TextKey } from '#/locales/text';
import { getThemeMode, saveThemeMode, type ThemeMode } from '#/platform/theme';
import { makeStyles } from '#/theme/theme';

export default function SystemSettingScreen() {
  const styles = useStyles();
  const t = useText();
  return (
    <BasePage headerTitle={t('setting')}>
      <ScrollView contentContainerStyle={styles.content}>
        <Card>
          <ThemeRow />
        </Card>
        <Card>
          <LanguageRow />
        </Card>
      </ScrollView>
    </BasePage>
  );
}

const themeModes: [ThemeMode, TextKey][] = [
  ['1', 'light_mode'],
  ['2', 'dark_mode'],
  ['3', 'follow_system'],
];

function ThemeRow() {
  const t = useText();
  const [mode, setMode] = useState<ThemeMode>('3');
  useEffect(() => void getThemeMode().then(setMode), []);
  const options = themeModes.map(([value, name]) => ({ value, label: t(name) }));

  async function ask() {
    const chosen = await choose(t('dark_light_mode'), options);
    if (!chosen) return;
    setMode(chosen);
    saveThemeMode(chosen);
  }

  return <ListSettingItem title={t('dark_light_mode')} value={options.find(({ value }) => value === mode)?.label} onPress={ask} />;
}

function LanguageRow() {
  const t = useText();
  const choice = useLanguageChoice();
  const options = languageStrArr.map((value, index) => ({ value, label: languageArr[index] ?? t('follow_system') }));
  // A code may have been stored with its region: "de-DE".
  const current = options.find(({ value }) => value === choice) ?? options.find(({ value }) => choice.startsWith(`${value}-`));

  async function ask() {
    const chosen = await choose(t('multi_language'), options);
    if (chosen && (await changeLanguage(chosen))) toast(textNow('operation_success'));
  }

  return <ListSettingItem title={t('multi_language')} value={current?.label} onPress={ask} />;
}

const useStyles = makeStyles((_, size) => ({ content: { paddingBottom: size(30) } }));
