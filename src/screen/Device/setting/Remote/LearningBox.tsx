import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { useSecondsLeft } from '#/common/display/useSecondsLeft';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { pollUntil } from '#/core/loading/pollUntil';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

const SECOND = 1000;
const LIMIT_S = 20;

/** Waits up to 20 seconds for a remote to learn a key. Neither Back nor a tap beside it closes the box. */
export const waitForKey = (isLearned: () => Promise<boolean>) =>
  show<boolean>((close) => <LearningBox isLearned={isLearned} onEnd={close} />, { slot: 'dialog', stays: true }).answer;

function LearningBox({ isLearned, onEnd }: { isLearned: () => Promise<boolean>; onEnd: (learned: boolean) => void }) {
  const styles = useStyles();
  const t = useText();
  const [wait] = useState({ from: LIMIT_S });
  const left = useSecondsLeft(wait);
  const [learned, setLearned] = useState(false);
  const text = t(learned ? 'study_success' : 'waiting_for_key');

  const ask = useEffectEvent(isLearned);
  const settle = useEffectEvent((found: boolean) => {
    setLearned(found);
    setTimeout(() => onEnd(found), found ? SECOND : 0);
  });
  useEffect(() => {
    const closing = new AbortController();
    const { signal } = closing;
    const until = (yes: boolean) => yes || undefined;
    void pollUntil({ request: () => ask(), every: 3 * SECOND, until, onFailure: 'ignore', timeout: LIMIT_S * SECOND, signal }).then(
      (found) => {
        if (!signal.aborted) settle(!!found);
      },
    );
    return () => closing.abort();
  }, []);

  return (
    <Sheet name={text} position="centre" closeOnBackdrop={false}>
      <View style={styles.box}>
        <View style={styles.ring}>
          <Text style={styles.time}>{`${left}s`}</Text>
        </View>
        <Text role="status" style={styles.text}>
          {text}
        </Text>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { alignItems: 'center', gap: size(40), paddingVertical: size(60), paddingHorizontal: size(40) },
  ring: {
    width: size(240),
    height: size(240),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(120),
    borderWidth: size(8),
    borderColor: theme.logo,
  },
  time: { fontSize: size(60), fontVariant: ['tabular-nums'], color: theme.textDefault },
  text: { textAlign: 'center', fontSize: size(28), color: theme.listTextSub },
}));
