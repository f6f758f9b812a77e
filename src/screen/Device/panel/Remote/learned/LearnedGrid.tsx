import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { vibrate } from '#/platform/vibrate';
import { makeStyles } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';

export type LearnedKey = { name: string; /** A key that can't be sent yet. */ faint?: boolean; press: () => void; hold?: () => void };

/** Keys that a device has learned or brings itself, three in a row. */
export function LearnedGrid({ keys, children }: { keys: readonly LearnedKey[]; children?: ReactNode }) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useScreenScale();

  function press(key: LearnedKey) {
    if (!key.faint) vibrate(100);
    key.press();
  }
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.grid, { paddingBottom: bottom }]}>
      {keys.map((key, index) => (
        <Press
          key={index}
          aria-label={key.name || t('key_number', { count: index + 1 })}
          style={[styles.tile, styles.filled, key.faint && styles.faint]}
          onPress={() => press(key)}
          onLongPress={key.hold}
        >
          <Text numberOfLines={2} style={styles.name}>
            {key.name}
          </Text>
        </Press>
      ))}
      {children ? <View style={styles.tile}>{children}</View> : null}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  grid: { width: '100%', maxWidth: size(1000), alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', padding: size(22) },
  tile: { width: '31.3%', minHeight: size(158), margin: '1%', justifyContent: 'center', borderRadius: size(30) },
  filled: { paddingHorizontal: size(12), backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  faint: { opacity: 0.75 },
  name: { textAlign: 'center', fontSize: size(28), color: theme.textDefault },
}));
