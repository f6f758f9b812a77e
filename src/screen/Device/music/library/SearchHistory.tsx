import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { systemAlert } from '#/common/overlay/confirm';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { MusicButton } from '../MusicButton';
import { musicHistory, useMusicHistory } from '../settings';

/** Puts a text at the front of what was searched for on a host. */
export function remember(deviceId: string, searched: string) {
  musicHistory.set(deviceId, [searched, ...musicHistory.get(deviceId).filter((each) => each !== searched)]);
}

/** What was searched for on a host. One line is shown until the user unfolds it. */
export function SearchHistory({ deviceId, onPress }: { deviceId: string; onPress: (text: string) => void }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const history = useMusicHistory(deviceId).filter((each) => typeof each === 'string');
  if (history.length === 0) return null;

  async function clear() {
    if (await systemAlert({ content: t('confirm_delete_history'), okText: t('ok1') })) musicHistory.set(deviceId, []);
  }
  return (
    <>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {t('search_history')}
        </Text>
        <MusicButton label={t('clear')} glyph="common_clean" width={32} color={theme.text9} onPress={() => void clear()} />
      </View>
      {/* Another history is measured anew. */}
      <Texts key={history.join('\n')} texts={history} onPress={onPress} />
    </>
  );
}

/** More than any screen takes into one line. The others, which may be thousands after some years, are drawn once they are unfolded. */
const MAX_IN_A_LINE = 60;

function Texts({ texts, onPress }: { texts: readonly string[]; onPress: (text: string) => void }) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const [unfolded, setUnfolded] = useState(false);
  const [below, setBelow] = useState<Readonly<Record<number, boolean>>>({});
  return (
    <View style={styles.history}>
      <View style={[styles.texts, !unfolded && styles.folded]}>
        {(unfolded ? texts : texts.slice(0, MAX_IN_A_LINE)).map((text, index) => (
          <Press
            key={text}
            // What the fold hides can't be reached by keys or a screen reader either.
            inert={!unfolded && below[index]}
            style={styles.text}
            // A wider screen takes more texts into the first line.
            onLayout={({ nativeEvent: { layout } }) => {
              const isBelow = layout.y > 0;
              setBelow((known) => (!!known[index] === isBelow ? known : { ...known, [index]: isBelow }));
            }}
            onPress={() => onPress(text)}
          >
            <Text numberOfLines={1} style={styles.label}>
              {text}
            </Text>
          </Press>
        ))}
      </View>
      {Object.values(below).includes(true) ? (
        <Press
          aria-label={t(unfolded ? 'fold' : 'expand')}
          aria-expanded={unfolded}
          style={styles.fold}
          onPress={() => setUnfolded(!unfolded)}
        >
          <AppIcon name="common_down" size={size(32)} color={theme.text9} style={unfolded && styles.turned} />
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  head: { height: size(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: size(30), fontWeight: '500', color: theme.textDefault },
  history: { flexDirection: 'row', alignItems: 'flex-start', gap: size(20) },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: size(20) },
  folded: { height: size(60), overflow: 'hidden' },
  text: {
    maxWidth: '100%',
    height: size(60),
    paddingHorizontal: size(26),
    justifyContent: 'center',
    borderRadius: size(30),
    backgroundColor: theme.inputBgColor,
  },
  label: { fontSize: size(26), color: theme.title },
  fold: {
    width: size(60),
    height: size(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(30),
    backgroundColor: theme.inputBgColor,
  },
  turned: { transform: [{ rotate: '180deg' }] },
}));
