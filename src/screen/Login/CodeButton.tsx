import { useState } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useSecondsLeft } from '#/common/display/useSecondsLeft';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

/** From "60s" to the end of "0s". */
const WAIT = 61;

/** Asks for a code, and after one was sent counts down to the next. */
export function CodeButton({ send }: { send: () => Promise<boolean> }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const [wait, setWait] = useState<{ from: number }>();
  const left = useSecondsLeft(wait);

  async function ask() {
    if (await send()) setWait({ from: WAIT });
  }

  return (
    <Press disabled={!!left} hitSlop={8} style={[styles.button, !!left && styles.waiting]} onPress={() => oneAtATime(ask)}>
      <Text style={left ? styles.seconds : styles.label}>{left ? `${left - 1}s` : t('send_code')}</Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  button: {
    minWidth: size(160),
    height: size(60),
    marginLeft: size(20),
    paddingHorizontal: size(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(30),
    borderWidth: size(1),
    borderColor: theme.logo,
  },
  waiting: { borderColor: theme.line9 },
  label: { fontSize: size(24), color: theme.categoryRunOn },
  seconds: { fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.listTextSub },
}));
