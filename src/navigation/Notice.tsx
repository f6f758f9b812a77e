import { useRoute } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, Text } from 'react-native';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useOnReconnect } from '#/core/loading/useOnReconnect';
import { useText, type TextKey } from '#/locales/text';
import { keyframes, MotionView } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { isTab } from './tabs';

type PlaceProps = { title?: string; hasHeader: boolean; children: ReactNode };

/** What stands in the place of a screen. Where the route has no header it brings a back button, for the screen would have drawn one. */
function InPlace({ title, hasHeader, children }: PlaceProps) {
  const { name } = useRoute();
  if (hasHeader) return children;
  return (
    <BasePage showSky={isTab(name)} showHeader={!isTab(name) && name !== 'Login'} headerTitle={title}>
      {children}
    </BasePage>
  );
}

export function Notice({ says, title, hasHeader, retry }: { says: TextKey; title?: string; hasHeader: boolean; retry?: () => void }) {
  const styles = useStyles();
  const t = useText();
  useOnReconnect(retry);
  return (
    <InPlace title={title} hasHeader={hasHeader}>
      <CommonEmptyView type={retry && 'net'} btnText={t('重试')} onPress={retry}>
        <Text style={styles.says}>{t(says)}</Text>
      </CommonEmptyView>
    </InPlace>
  );
}

/** Most screens have loaded by then, and would only open later if this had been drawn before them. */
const SPINNER_DELAY_MS = 100;

const late = keyframes({ '0%': { opacity: 0 }, '60%': { opacity: 0 } }, { duration: 600 });

export function Waiting({ hasHeader }: { hasHeader: boolean }) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), SPINNER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return isShown ? <Loading hasHeader={hasHeader} /> : null;
}

function Loading({ hasHeader }: { hasHeader: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme();
  const { name } = useRoute();
  return (
    <InPlace hasHeader={hasHeader || isTab(name)}>
      <MotionView style={[styles.waiting, late]}>
        <ActivityIndicator aria-label={t('loading_tip')} color={theme.logo} />
      </MotionView>
    </InPlace>
  );
}

const useStyles = makeStyles((theme, size) => ({
  // Stronger than an empty list's caption: this one has to be read.
  says: { marginBottom: size(60), textAlign: 'center', fontSize: size(28), color: theme.hintTextColor },
  waiting: { flex: 1, justifyContent: 'center' },
}));
