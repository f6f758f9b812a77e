import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import type { FamilyMember } from '#/service/home';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

export function Avatar({ member }: { member: FamilyMember }) {
  const styles = useStyles();
  return <CommonImage name="common/member" uri={member.headImg} style={styles.avatar} />;
}

/** Nothing for an ordinary member. */
export function Badge({ member: { admin, authLevel } }: { member: FamilyMember }) {
  const styles = useStyles();
  const t = useText();
  if (!admin && !authLevel) return null;
  return (
    <View style={styles.badge}>
      <Text numberOfLines={1} style={styles.rank}>
        {t(admin ? 'creator' : 'manager')}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  avatar: { width: size(70), height: size(70), borderRadius: size(35) },
  badge: {
    minWidth: size(60),
    minHeight: size(22),
    paddingHorizontal: size(8),
    justifyContent: 'center',
    borderRadius: size(12),
    ...gradient(theme.badge),
  },
  rank: { textAlign: 'center', fontSize: size(14), fontWeight: '600', color: theme.btnFontColor },
}));
