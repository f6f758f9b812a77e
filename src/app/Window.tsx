import { useEffect, useLayoutEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Layers } from '#/common/overlay/Layers';
import { checkParseInt } from '#/core/format/check';
import { setGlobalNetInfo } from '#/core/globals';
import { useLanguage } from '#/locales/text';
import { GestureRoot } from '#/platform/GestureRoot';
import { onNativeEvent } from '#/platform/nativeEvents';
import { followNetwork } from '#/platform/network';
import { setPageLanguage } from '#/platform/pageLanguage';
import { setScheme, useScheme } from '#/theme/scheme';
import { ThemeProvider } from '#/theme/theme';

const schemeOf = (isDark: unknown, otherwise: 0 | 1) => (checkParseInt(isDark, otherwise) === 0 ? 'light' : 'dark');

type Props = { isDark: unknown; /** Nothing is drawn until it has ended, well or not. */ start: () => Promise<void>; children: ReactNode };

/** What both roots share: start-up, theme, safe area and the layers above the screens. */
export function Window({ isDark, start, children }: Props) {
  const scheme = useScheme();
  const [started, setStarted] = useState(false);
  const language = useLanguage();

  useLayoutEffect(() => setScheme(schemeOf(isDark, 1)), [isDark]);
  useEffect(() => onNativeEvent('modeChange', (event) => setScheme(schemeOf(event.isDark, 0))), []);
  useEffect(() => setPageLanguage(language), [language]);
  useEffect(() => followNetwork(setGlobalNetInfo), []);
  useEffect(() => {
    void start()
      .catch((error: unknown) => console.error('A step of the start failed.', error))
      .then(() => setStarted(true));
  }, [start]);

  if (!started) return null;
  return (
    <GestureRoot style={styles.all}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ThemeProvider scheme={scheme}>
          <Layers>{children}</Layers>
        </ThemeProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
