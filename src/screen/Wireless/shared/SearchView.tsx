import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { AppIcon } from '#/common/display/AppIcon';
import { useSecondsLeft } from '#/common/display/useSecondsLeft';
import { BasePage } from '#/common/page/BasePage';
import { getHomeId } from '#/core/account/session';
import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles, useTheme } from '#/theme/theme';
import { ScanSpinner } from './ScanSpinner';

const LIMIT = 30_000;
const INTERVAL = 3000;
const FOUND = 1;
const NOT_FOUND = -1;

type Result = 'success' | 'failed';

type Props = {
  /** Of the search that the service has started. Without it nothing will be found. */
  commandId: string | undefined;
  /**
   * Ends the search at the service. It is called once: at the time limit, or when the screen closes. That may be because another home
   * was chosen, so it gets the home that searches.
   */
  stop: (homeId: string) => Promise<unknown>;
  /** What the user has to do meanwhile. */
  hint: TextKey;
  /** Without it the screen closes. */
  onEnd?: (hasFound: boolean) => void;
};

/** Gives whether the time was over before there was a result. */
async function followSearch(id: string, signal: AbortSignal, show: (result: Result) => void) {
  const hasAnswer = await pollUntil({
    request: () => ServiceApi.getAsyncCmdLogResult({ id }),
    every: INTERVAL,
    timeout: LIMIT,
    onFailure: 'ignore',
    signal,
    until(answer) {
      if (answer !== FOUND && answer !== NOT_FOUND) return undefined;
      // Here and not below, because an answer that arrives after the time limit still counts.
      show(answer === FOUND ? 'success' : 'failed');
      return true;
    },
  });
  if (hasAnswer || signal.aborted) return false;
  show('failed');
  return true;
}

/** Follows a search for a new device, and says how it ended. */
export function SearchView({ commandId, stop, hint, onEnd }: Props) {
  const styles = useStyles();
  const leave = useLeave();
  const t = useText();
  const [result, setResult] = useState<Result | undefined>(commandId ? undefined : 'failed');
  const [homeId] = useState(getHomeId);
  const hasStopped = useRef(false);

  const stopOnce = useEffectEvent(() => {
    if (hasStopped.current) return;
    hasStopped.current = true;
    stop(homeId).catch(() => {});
  });

  useEffect(() => {
    const closing = new AbortController();
    if (commandId)
      void followSearch(commandId, closing.signal, setResult).then((isOver) => {
        if (isOver) stopOnce();
      });
    return () => {
      closing.abort();
      stopOnce();
    };
  }, [commandId]);

  return (
    <BasePage bottomSafe headerTitle={t('搜索设备')}>
      <View style={styles.middle}>{result ? <Found result={result} /> : <Searching hint={hint} />}</View>
      {result ? <Button label={t('ok1')} style={styles.button} onPress={() => (onEnd ? onEnd(result === 'success') : leave())} /> : null}
    </BasePage>
  );
}

function Searching({ hint }: { hint: TextKey }) {
  const styles = useStyles();
  const t = useText();
  const [search] = useState({ from: LIMIT / 1000 });
  const secondsLeft = useSecondsLeft(search);
  return (
    <>
      <ScanSpinner large />
      <Text role="heading" style={styles.title}>{`${t('设备搜索中')}...`}</Text>
      <Text style={styles.text}>{`${t(hint)} ${secondsLeft}s`}</Text>
    </>
  );
}

function Found({ result }: { result: Result }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const isFound = result === 'success';
  return (
    <>
      <View aria-hidden style={[styles.disc, isFound ? styles.good : styles.bad]}>
        <AppIcon name={isFound ? 'home_select' : 'common_close'} size={size(isFound ? 64 : 60)} color={theme.white} />
      </View>
      <Text role="heading" style={styles.title}>
        {t(isFound ? 'search_success' : 'search_failed')}
      </Text>
      <Text style={styles.text}>{t(isFound ? 'device_added_successfully' : 'device_search_success_notification_missing')}</Text>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  middle: { flex: 1, paddingHorizontal: size(56), alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: size(50), textAlign: 'center', fontSize: size(34), fontWeight: '500', color: theme.titleTextColor },
  text: { marginTop: size(20), textAlign: 'center', fontSize: size(28), lineHeight: size(40), color: theme.subTitleTextColor },
  disc: { width: size(128), height: size(128), borderRadius: size(64), alignItems: 'center', justifyContent: 'center' },
  good: { backgroundColor: theme.btnDefault },
  bad: { backgroundColor: theme.btnD },
  button: { marginVertical: size(18) },
}));
