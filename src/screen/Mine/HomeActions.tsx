import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { NarrowText } from '#/common/display/NarrowText';
import { toast } from '#/common/overlay/toast';
import { getHomeId } from '#/core/account/session';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { gradient } from '#/platform/gradient';
import { openInHome } from '#/screen/Home/shared/openInHome';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

function openHome() {
  const homeId = getHomeId();
  if (homeId) goTo('HomeManageScreen', { homeId });
  else goTo('HomeListScreen');
}

async function invite() {
  const homeId = getHomeId();
  try {
    const form = await ServiceApi.getInviteMemberForm({ homeId }, { loading: true });
    if (form.canInvite === true) goTo('HomeInviteMemberScreen', { homeId });
    else toast(textNow('no_permission_to_invite_tip'));
  } catch {
    // The request shows its own failure.
  }
}

const actions = [
  { label: 'my_home', picture: 'mine/home_manage', tint: 'homeTint', act: openHome },
  { label: 'invite_members', picture: 'mine/invite_member', tint: 'inviteTint', act: () => openInHome(invite) },
  { label: 'share_management', picture: 'mine/share', tint: 'shareTint', act: () => goTo('AuthListScreen') },
  { label: 'setting', picture: 'mine/setting', tint: 'settingTint', act: () => goTo('SystemSettingScreen') },
] as const;

export function HomeActions() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      {actions.map((action) => (
        <Action key={action.label} {...action} />
      ))}
    </View>
  );
}

function Action({ label, picture, tint, act }: (typeof actions)[number]) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const t = useText();
  const oneAtATime = useOneAtATime();
  return (
    <Press style={styles.action} onPress={() => oneAtATime(async () => act())}>
      <View style={[styles.circle, { backgroundColor: theme[tint] }]}>
        <CommonImage name={picture} style={styles.picture} />
      </View>
      <NarrowText width={170} numberOfLines={2} style={styles.label}>
        {t(label)}
      </NarrowText>
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  card: {
    minHeight: size(180),
    flexDirection: 'row',
    marginHorizontal: size(28),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    ...gradient(theme.actionCard),
    boxShadow: theme.cardShadow,
  },
  action: { flex: 1, alignItems: 'center', gap: size(10), paddingTop: size(30), paddingBottom: size(20) },
  circle: { width: size(80), height: size(80), alignItems: 'center', justifyContent: 'center', borderRadius: size(40) },
  picture: { width: size(48), height: size(48) },
  label: { maxWidth: '100%', textAlign: 'center', fontSize: size(22), color: theme.textDefault },
}));
