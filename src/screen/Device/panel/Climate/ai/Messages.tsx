import { useEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { SwipeRow } from '#/common/list/SwipeRow';
import { systemAlert } from '#/common/overlay/confirm';
import { useText } from '#/locales/text';
import { easeOut, keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import type { NextControlItem } from '#/service/recommend';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { colors } from '../colors';
import type { NextControls } from './useNextControls';

/** The folded stack: the first message, and the edges of two more below it. */
export function MessagePile({ messages, onUnfold }: { messages: readonly NextControlItem[]; onUnfold: () => void }) {
  const styles = useStyles();
  const { size } = useTheme();
  const [first, ...behind] = messages.slice(0, 3);
  if (!first) return null;
  return (
    <Press aria-expanded={false} style={[styles.pile, { paddingBottom: size(30 * behind.length) }]} onPress={() => onUnfold()}>
      {behind.map(({ id }, index) => (
        <View
          key={id}
          style={[styles.card, styles.edge, { top: size(30 * (index + 1)), width: size(674 - 20 * index), zIndex: -1 - index }]}
        />
      ))}
      <Message {...first} />
    </Press>
  );
}

const rising = keyframes(
  { '0%': { opacity: 0, transform: [{ translateY: '8%' }] }, '100%': { opacity: 1, transform: [{ translateY: '0%' }] } },
  { duration: 300, easing: easeOut },
);

/** The unfolded stack over the whole panel. Its cards are swiped, so the page's tabs stand still for as long as it is on screen. */
export function MessageList({ messages, remove, onFold }: NextControls & { onFold: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const calm = useReducedMotion();
  const { hasBg: inFront, setSwipeEnabled } = usePageDevice();
  useEffect(() => {
    setSwipeEnabled?.(!inFront);
    return () => setSwipeEnabled?.(true);
  }, [inFront, setSwipeEnabled]);

  async function removeAll() {
    if (await systemAlert({ content: t('del_all_msg_tip'), danger: true })) remove(messages.map(({ id }) => id));
  }

  return (
    <MotionView style={[styles.cover, !calm && rising]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        <View style={styles.keys}>
          <Press aria-expanded hitSlop={size(12)} style={styles.key} onPress={() => onFold()}>
            <AppIcon name="common_down" size={size(32)} color={theme.white} style={styles.turned} />
            <Text style={styles.keyText}>{t('fold')}</Text>
          </Press>
          <Press aria-label={t('del_all_msg_tip')} hitSlop={size(12)} style={styles.key} onPress={removeAll}>
            <AppIcon name="common_del" size={size(32)} color={theme.white} />
          </Press>
        </View>
        {messages.map((message) => (
          <SwipeRow
            key={message.id}
            name={message.title}
            buttonWidth={200}
            right={[{ text: t('delete'), type: 'delete', onPress: () => remove([message.id]) }]}
            style={styles.swiped}
          >
            <Message {...message} />
          </SwipeRow>
        ))}
      </ScrollView>
    </MotionView>
  );
}

function Message({ imgIndex, title, content }: NextControlItem) {
  const styles = useStyles();
  const kind = (['temp', 'sensor', 'rain'] as const).find((each) => each === imgIndex);
  return (
    <View style={[styles.card, styles.message]}>
      {kind ? <CommonImage name={`panel/aircon-ai/${kind}`} style={styles.picture} /> : null}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={2} style={styles.content}>
          {content}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  pile: { alignItems: 'center', zIndex: 0 },
  card: {
    height: size(140),
    borderRadius: size(20),
    borderWidth: size(1),
    borderColor: theme.messageRim,
    backgroundColor: theme.messageCard,
  },
  edge: { position: 'absolute' },
  message: { width: size(694), flexDirection: 'row', alignItems: 'center', gap: size(20), paddingHorizontal: size(20) },
  picture: { width: size(100), height: size(100) },
  words: { flex: 1, gap: size(8) },
  title: { fontSize: size(28), color: theme.white },
  content: { fontSize: size(24), color: theme.brightMint },
  cover: { position: 'absolute', inset: 0 },
  list: { alignItems: 'center', gap: size(20), paddingTop: size(20), paddingBottom: size(80) },
  keys: { width: size(694), flexDirection: 'row', justifyContent: 'flex-end', gap: size(24) },
  key: {
    height: size(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(8),
    paddingHorizontal: size(20),
    borderRadius: size(32),
    backgroundColor: theme.litDisc,
  },
  keyText: { fontSize: size(24), color: theme.white },
  turned: { transform: [{ rotate: '180deg' }] },
  swiped: { borderRadius: size(20) },
}));
