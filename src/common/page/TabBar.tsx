import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { MotionText, MotionView } from '#/platform/motion';
import { makeStyles } from '#/theme/theme';
import { Press } from '../button/Press';
import { useTransitionStyle } from '../button/useTransitionStyle';
import { colors } from '../colors';
import { useChosenInMiddle } from './useChosenInMiddle';

type Props = {
  names: readonly string[];
  index: number;
  onIndex: (index: number) => void;
  /** The tabs share the whole width, as long as their names fit. */
  spread?: boolean;
  /** It stands on a coloured page. */
  coloredPage?: boolean;
  /** The tabs are the page's heading. */
  large?: boolean;
};

/** Tabs above a `Pager`. The chosen one stays in the middle where it can. */
export function TabBar({ names, index, onIndex, spread, coloredPage, large }: Props) {
  const styles = useStyles();
  const glide = useTransitionStyle(300);
  const { row, middle, onLayout } = useChosenInMiddle(index);

  return (
    <HorizontalScroll
      {...row}
      role="tablist"
      keyboardShouldPersistTaps="handled"
      style={[styles.bar, spread && styles.spreadBar]}
      contentContainerStyle={[styles.tabs, large && styles.largeTabs, spread && styles.spreadTabs]}
    >
      {names.map((name, each) => (
        <Press
          key={each}
          role="tab"
          aria-selected={each === index}
          onPress={() => onIndex(each)}
          onLayout={onLayout(each)}
          style={[styles.tab, large && styles.largeTab, spread && styles.spreadTab]}
        >
          <MotionText
            numberOfLines={1}
            style={[
              styles.name,
              coloredPage && styles.pale,
              each === index && (coloredPage ? styles.white : styles.chosen),
              large && [styles.large, glide, each !== index && !spread && styles.shrunk],
            ]}
          >
            {name}
          </MotionText>
        </Press>
      ))}
      {middle !== undefined ? (
        <MotionView style={[styles.line, coloredPage && styles.spark, glide, { transform: [{ translateX: middle }] }]} />
      ) : null}
    </HorizontalScroll>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  bar: { flexGrow: 0 },
  tabs: { height: size(88), paddingHorizontal: size(6) },
  tab: { justifyContent: 'center', paddingHorizontal: size(22) },
  name: { fontSize: size(30), fontWeight: '500', color: theme.tabViewInactive },
  chosen: { color: theme.tabViewActive },
  largeTabs: { paddingHorizontal: size(14) },
  largeTab: { paddingHorizontal: size(14) },
  large: { fontSize: size(34) },
  shrunk: { transform: [{ scale: 0.88 }] },
  spreadBar: { width: '100%', maxWidth: size(1000), alignSelf: 'center' },
  spreadTabs: { minWidth: '100%', paddingHorizontal: 0 },
  // A long name gets more than a short one, so that larger texts fit, too.
  spreadTab: { flexGrow: 1, alignItems: 'center', paddingHorizontal: size(6) },
  pale: { color: theme.tabOnPicture },
  white: { color: theme.white },
  spark: { backgroundColor: theme.tabSpark },
  line: {
    position: 'absolute',
    left: -size(20),
    bottom: size(4),
    width: size(40),
    height: size(6),
    borderRadius: size(3),
    backgroundColor: theme.logo,
  },
}));
