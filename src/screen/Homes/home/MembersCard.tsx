import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { NarrowText } from '#/common/display/NarrowText';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { FamilyMember } from '#/service/home';
import { makeStyles } from '#/theme/theme';
import { Avatar, Badge } from '../members/Member';
import { inMemberOrder } from '../members/order';

type Props = { homeId: string; members: readonly FamilyMember[]; canManage: boolean; mayInvite: boolean };

export function MembersCard({ homeId, members, canManage, mayInvite }: Props) {
  const styles = useStyles();
  const t = useText();
  const invite = () => (mayInvite ? goTo('HomeInviteMemberScreen', { homeId }) : toast(t('no_permission_to_invite_tip'), 'center'));
  return (
    <Card>
      <ListSettingItem
        title={t('family_member')}
        value={canManage ? t('management') : ''}
        onPress={canManage ? () => goTo('HomeMemberManageScreen', { homeId }) : undefined}
      />
      <View style={styles.cells}>
        {inMemberOrder(members).map((member) => (
          <View key={member.memberId} style={styles.cell}>
            <View>
              <Avatar member={member} />
              <View style={styles.badge}>
                <Badge member={member} />
              </View>
            </View>
            <Text numberOfLines={1} style={styles.name}>
              {member.memberName}
            </Text>
          </View>
        ))}
        <Press style={styles.cell} onPress={invite}>
          <CommonImage name="home/invite" style={styles.invite} />
          <NarrowText width={150} numberOfLines={2} style={styles.name}>
            {t('invite_members')}
          </NarrowText>
        </Press>
      </View>
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  cells: { marginLeft: -size(30), paddingBottom: size(10), flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', minHeight: size(140), paddingHorizontal: size(6), alignItems: 'center', gap: size(14) },
  badge: { position: 'absolute', left: -size(40), right: -size(40), bottom: -size(6), alignItems: 'center' },
  invite: { width: size(70), height: size(70) },
  name: { maxWidth: '100%', textAlign: 'center', fontSize: size(22), color: theme.listTextMain },
}));
