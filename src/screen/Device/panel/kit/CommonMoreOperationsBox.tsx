import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { funEntries, type ByFun } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { CommonSwitchIconBtn } from './CommonSwitchIconBtn';
import { CommonTextBtn } from './CommonTextBtn';
import { PanelCard, PanelTitle, Untinted } from './PanelCard';
import { useSurface } from './surface';

/** With `trueIcon` a round button, which toggles when it has `falseIcon`; else one with a word, which does when `toggles`. */
export type MoreOperationConfig = {
  isShow: boolean;
  trueName: string;
  falseName?: string;
  /** What a toggle with a word switches, for a screen reader. */
  name?: string;
  toggles?: boolean;
  /** Asked before a button with a word does anything. */
  question?: string;
  trueIcon?: GlyphName;
  falseIcon?: GlyphName;
};

/** By function, in the order in which they are drawn. */
export type MoreOperations = Readonly<ByFun<MoreOperationConfig>>;

/** A card that opens to further buttons. */
export const CommonMoreOperationsBox = ({ configMap }: { configMap: MoreOperations }) => (
  <Untinted>
    <Operations configMap={configMap} />
  </Untinted>
);

function Operations({ configMap }: { configMap: MoreOperations }) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const { value, arrow } = useSurface();
  const [asked, setAsked] = useState(false);
  const shown = funEntries(configMap).filter(([, { isShow }]) => isShow);
  const expanded = asked && shown.length > 0;
  return (
    <PanelCard>
      <Press aria-expanded={expanded} disabled={shown.length === 0} style={styles.head} onPress={() => setAsked(!asked)}>
        <PanelTitle>{t('more_operations')}</PanelTitle>
        <Text style={[styles.toggle, { color: value }]}>{t(expanded ? 'retract' : 'expand')}</Text>
        <AppIcon name="common_down" size={size(32)} color={arrow} style={expanded && styles.turned} />
      </Press>
      {expanded ? (
        <View style={styles.keys}>
          {shown.map(([funNo, { trueIcon, falseIcon, ...key }]) =>
            trueIcon ? (
              <CommonSwitchIconBtn
                key={funNo}
                funNo={funNo}
                text={key.trueName}
                trueIconName={trueIcon}
                falseIconName={falseIcon}
                iconSize={60}
                style={styles.round}
              />
            ) : (
              <CommonTextBtn key={funNo} funNo={funNo} {...key} style={styles.worded} />
            ),
          )}
        </View>
      ) : null}
    </PanelCard>
  );
}

const useStyles = makeStyles((_, size) => ({
  head: { minHeight: size(128), flexDirection: 'row', alignItems: 'center', gap: size(8) },
  toggle: { marginLeft: 'auto', fontSize: size(30) },
  turned: { transform: [{ rotate: '180deg' }] },
  keys: { flexDirection: 'row', flexWrap: 'wrap', gap: size(20), paddingBottom: size(30) },
  round: { width: size(140), gap: size(26) },
  worded: { width: size(188) },
}));
