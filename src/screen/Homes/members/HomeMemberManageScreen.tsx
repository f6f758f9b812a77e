import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { CardColumns } from '#/common/list/SettingList';
import { SwipeRow, type SwipeAction } from '#/common/list/SwipeRow';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import type { FamilyMember } from '#/service/home';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { BLOCKING, useManagedHomeId } from '../requests';
import { Avatar, Badge } from './Member';
import { inMemberOrder } from './order';
import { useMembers } from './useMembers';

export default function HomeMemberManageScreen({ params }: { params: ParamsOf<'HomeMemberManageScreen'> }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const homeId = useManagedHomeId(params);
  const members = useMembers(homeId);
  const transfers = params.type === 'changeAdmin';
  useHeader({ title: transfers ? t('change_admin_other') : undefined });

  async function transferTo({ memberId, memberName }: FamilyMember) {
    if (!(await systemAlert({ title: memberName, content: t('whether_change_admin') }))) return;
    if (!(await isAccepted(ServiceApi.changeHomeAdmin({ homeId, memberId }, BLOCKING)))) return;
    toast(t('operation_success'), 'center');
    leave();
  }

  async function toggleAdmin(member: FamilyMember) {
    if (await members.setAdmin(member, !member.authLevel)) toast(t('operation_success'));
  }

  async function remove(member: FamilyMember) {
    if (!(await systemAlert({ title: t('combined_delete_member'), content: t('whether_to_delete_members'), danger: true }))) return;
    if (await members.remove(member)) members.update((all) => all.filter(({ memberId }) => memberId !== member.memberId));
  }

  const actionsOf = (member: FamilyMember): SwipeAction[] => [
    {
      text: t(member.authLevel ? 'combined_cancel_admin' : 'set_administrator'),
      backgroundColor: theme.adminButton,
      onPress: () => void toggleAdmin(member),
    },
    { text: t('delete'), type: 'delete', onPress: () => void remove(member) },
  ];

  const card = (member: FamilyMember) => (
    <Card key={member.memberId}>
      <SwipeRow name={member.memberName} right={transfers || member.admin ? [] : actionsOf(member)}>
        <Press
          style={styles.row}
          onPress={() => (transfers ? void transferTo(member) : goTo('HomeMemberDetailScreen', { homeId, memberId: member.memberId }))}
        >
          <Avatar member={member} />
          <Text numberOfLines={1} style={styles.name}>
            {member.memberName}
          </Text>
          <Badge member={member} />
          {transfers ? <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} style={styles.arrow} /> : null}
        </Press>
      </SwipeRow>
    </Card>
  );

  if (!members.data) return <NotLoaded {...members} />;
  const listed = transfers ? members.data.filter(({ admin }) => !admin) : inMemberOrder(members.data);
  return (
    <PageBody>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + size(20) }}>
        <CardColumns cards={listed.map(card)} />
      </ScrollView>
      {transfers ? null : (
        <View style={[styles.foot, { marginBottom: bottom }]}>
          <Button label={t('invire_members')} onPress={() => goTo('HomeInviteMemberScreen', { homeId })} />
        </View>
      )}
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { height: size(100), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  name: { flexShrink: 1, fontSize: size(30), color: theme.listTextMain },
  arrow: { marginLeft: 'auto' },
  foot: { height: size(178), paddingTop: size(30) },
}));
