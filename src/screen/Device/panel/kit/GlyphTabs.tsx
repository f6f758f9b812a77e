import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Pager } from '#/common/page/Pager';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';

export type GlyphTab = {
  name: string;
  glyph: GlyphName;
  /** A sideways swipe leaves it. */
  swipes?: boolean;
  page: () => ReactNode;
};

/** A panel in pages, with their glyphs at the bottom edge. The children stand between the two, whichever page is shown. */
export function GlyphTabs({ tabs, children }: { tabs: readonly GlyphTab[]; children?: ReactNode }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { bottom } = useScreenScale();
  const [chosen, setIndex] = useState(0);
  const index = Math.min(chosen, tabs.length - 1);
  return (
    <View style={styles.panel}>
      <Pager count={tabs.length} index={index} onIndex={setIndex} swipes={!!tabs[index]?.swipes} page={(each) => tabs[each]?.page()} />
      {children}
      <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
        {tabs.map(({ name, glyph }, each) => (
          <Press key={glyph} role="tab" aria-label={name} aria-selected={each === index} style={styles.tab} onPress={() => setIndex(each)}>
            <AppIcon
              name={glyph}
              size={size(60)}
              color={each === index ? theme.mainBottomTabTextSelect : theme.mainBottomTabTextUnSelect}
            />
          </Press>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  panel: { flex: 1 },
  bar: { flexDirection: 'row', backgroundColor: theme.mainBottomTabCard, boxShadow: theme.barShadow },
  tab: { flex: 1, height: size(98), alignItems: 'center', justifyContent: 'center' },
}));
