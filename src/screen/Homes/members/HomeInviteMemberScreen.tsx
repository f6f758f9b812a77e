import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Card } from '#/common/list/Card';
import { SettingCard } from '#/common/list/SettingList';
import { confirm } from '#/common/overlay/confirm';
import { BasePage } from '#/common/page/BasePage';
import { invalidate } from '#/core/events/changes';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useLeaveIfForbidden } from '#/navigation/useLeaveIfForbidden';
import { makeStyles, useTheme } from '#/theme/theme';
import { join } from '../home/joining';
import { useManagedHomeId } from '../requests';
import { ByContact, ByQrCode, ByWeChat, useQrCode } from './InviteWays';
import { WayTabs, type Way } from './WayTabs';

export default function HomeInviteMemberScreen({ params }: { params: ParamsOf<'HomeInviteMemberScreen'> }) {
  const homeId = useManagedHomeId(params);
  return <BasePage>{params.id ? <Join code={params.id} /> : <Invite homeId={homeId} />}</BasePage>;
}

/** Opened by a link with a code, the page is only the question. */
function Join({ code }: { code: string }) {
  const t = useText();
  const leave = useLeave();
  const ask = useEffectEvent(async (code: string) => {
    if (await confirm({ title: t('邀请加入家庭'), content: t('sure_join_family') })) await join(ServiceApi.addFamilyMemberByCode({ code }));
    leave();
  });
  useEffect(() => void ask(code), [code]);
  return null;
}

function Invite({ homeId }: { homeId: string }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const [way, setWay] = useState<Way>('qr');
  const [authAdmin, setAuthAdmin] = useState(true);
  const [contact, setContact] = useState('');
  const invitation = { homeId, authAdmin };

  const { data: rights, loading } = useLoad((options) => ServiceApi.getInviteMemberForm({ homeId }, options), [homeId], { retries: true });
  // Meanwhile somebody may have joined by the code that is shown here.
  useEffect(() => () => invalidate('homes'), []);
  const isForbidden = !!rights && rights.canInvite !== true;
  // Only after the rights are known: its refusal would replace the message below.
  const qrCode = useQrCode(invitation, !loading && !isForbidden);
  useLeaveIfForbidden(isForbidden, 'no_permission_to_invite_tip');

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.page, { paddingBottom: bottom + size(40) }]}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {rights?.homeName ? t('invite_to_join_home', { value1: rights.homeName }) : t('invite_members')}
        </Text>
        <Text style={styles.subtitle}>{t('manager_use_device_scene')}</Text>
      </View>
      <Card style={styles.card}>
        <WayTabs way={way} onWay={setWay} />
        {way === 'qr' ? <ByQrCode {...qrCode} /> : null}
        {way === 'wechat' ? <ByWeChat invitation={invitation} /> : null}
        {way === 'contact' ? <ByContact invitation={invitation} contact={contact} onContact={setContact} /> : null}
      </Card>
      <SettingCard rows={[{ title: t('administrator_auth'), toggle: { value: authAdmin, onChange: setAuthAdmin } }]} />
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { width: '100%', maxWidth: size(750), alignSelf: 'center' },
  head: { marginTop: size(24), marginBottom: size(40), marginHorizontal: size(58), alignItems: 'center', gap: size(12) },
  title: { textAlign: 'center', fontSize: size(46), fontWeight: '600', color: theme.textDefault },
  subtitle: { maxWidth: size(440), textAlign: 'center', fontSize: size(28), lineHeight: size(39), color: theme.listTextSub },
  card: { paddingLeft: 0 },
}));
