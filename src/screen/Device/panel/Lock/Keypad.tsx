import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { PASSWORD_LENGTH } from '#/device/lock';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Attempt = (password: string) => Promise<boolean>;

export const showKeypad = (attempt: Attempt) => show((close) => <Keypad attempt={attempt} close={close} />, { slot: 'dialog' });

const rows = ['123', '456', '789', '0'].map((digits) => digits.split(''));

/** The last digit sends the password. Until it is answered the keys do nothing, and a refusal clears it. */
function Keypad({ attempt, close }: { attempt: Attempt; close: () => void }) {
  const styles = useStyles();
  const t = useText();
  // Not state: a tap that comes before the next render must see the digit before it.
  const digits = useRef('');
  const [count, setCount] = useState(0);
  const name = t('combined_please_enter_password');

  function enter(next: string) {
    digits.current = next;
    setCount(next.length);
  }

  async function press(digit?: string) {
    if (digits.current.length === PASSWORD_LENGTH) return;
    enter(digit ? digits.current + digit : digits.current.slice(0, -1));
    if (digits.current.length < PASSWORD_LENGTH) return;
    if (await attempt(digits.current)) close();
    else enter('');
  }

  const sent = count === PASSWORD_LENGTH;
  return (
    <Sheet name={name}>
      <View
        accessible
        role="progressbar"
        aria-label={name}
        aria-valuemin={0}
        aria-valuemax={PASSWORD_LENGTH}
        aria-valuenow={count}
        style={styles.marks}
      >
        {Array.from({ length: PASSWORD_LENGTH }, (_, index) => (
          <View key={index} style={[styles.mark, index < count && styles.filled]} />
        ))}
      </View>
      <View aria-busy={sent} style={[styles.keys, sent && styles.waiting]}>
        {rows.map((row) => (
          <View key={row[0]} style={styles.row}>
            {row.map((digit) => (
              <Press key={digit} activeOpacity={0.5} style={styles.key} onPress={() => void press(digit)}>
                <Text style={styles.digit}>{digit}</Text>
              </Press>
            ))}
            {row.length === 1 ? (
              <Press activeOpacity={0.5} style={[styles.key, styles.wide]} onPress={() => void press()}>
                <Text style={styles.word}>{t('delete')}</Text>
              </Press>
            ) : null}
          </View>
        ))}
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  marks: { height: size(150), flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: size(36) },
  mark: { width: size(28), height: size(28), borderRadius: size(14), backgroundColor: theme.btnChoose },
  filled: { backgroundColor: theme.logo },
  keys: { paddingHorizontal: size(40), paddingBottom: size(40), gap: size(20) },
  waiting: { opacity: 0.4 },
  row: { flexDirection: 'row', gap: size(20) },
  key: {
    flex: 1,
    height: size(110),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(24),
    backgroundColor: theme.dialogInputBg,
  },
  wide: { flexGrow: 2, flexBasis: size(20) },
  digit: { fontSize: size(50), color: theme.textDefault },
  word: { fontSize: size(30), color: theme.subTitleTextColor },
}));
