import { StyleSheet, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { NarrowText } from '#/common/display/NarrowText';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

export type Way = 'qr' | 'wechat' | 'contact';

export function WayTabs({ way, onWay }: { way: Way; onWay: (way: Way) => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const tabs = [
    { id: 'qr', label: t('combined_family_qr_code'), glyph: 'mine_Invite_code' },
    { id: 'wechat', label: t('微信好友'), glyph: undefined },
    { id: 'contact', label: t('invite_by_contact'), glyph: 'mine_email' },
  ] as const;
  return (
    <View role="tablist" style={styles.tabs}>
      {tabs.map(({ id, label, glyph }) => {
        const on = id === way;
        return (
          <Press key={id} role="tab" aria-selected={on} style={styles.tab} onPress={() => onWay(id)}>
            <View style={[styles.circle, on && styles.chosenCircle]}>
              {glyph ? (
                <AppIcon name={glyph} size={size(44)} color={on ? theme.white : theme.wayGlyph} />
              ) : (
                <CommonImage name={on ? 'home/wechat_selected' : 'home/wechat_unselected'} style={styles.wechat} />
              )}
            </View>
            <NarrowText width={207} numberOfLines={2} style={[styles.label, on && styles.chosenLabel]}>
              {label}
            </NarrowText>
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  tabs: { minHeight: size(184), flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: theme.listLine },
  tab: { flex: 1, paddingTop: size(28), paddingBottom: size(20), paddingHorizontal: size(12), alignItems: 'center', gap: size(12) },
  circle: {
    width: size(88),
    height: size(88),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(44),
    backgroundColor: theme.lightListCard,
  },
  chosenCircle: { backgroundColor: theme.logo },
  wechat: { width: size(50), height: size(40) },
  label: { maxWidth: '100%', textAlign: 'center', fontSize: size(24), color: theme.listTextSub },
  chosenLabel: { fontWeight: '500', color: theme.textDefault },
}));
