import { useEffect, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { logOut } from '#/core/account/member';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { MemberInfo } from '#/service/member';
import { makeStyles } from '#/theme/theme';

export default function PersonInfoScreen() {
  const styles = useStyles();
  const t = useText();
  const alone = useOneAtATime();
  const [member, setMember] = useState<MemberInfo>();

  useEffect(() => void ServiceApi.getMemberInfo({}, { silent: true }).then(setMember, () => undefined), []);

  const shown = (value?: string) => (member ? value || '-' : '');

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Card>
        <ListSettingItem title={t('avator')} avatar={{ name: 'common/member', uri: member?.avatarUrl }} />
        <ListSettingItem title={t('user_name')} value={shown(member?.nickName)} topLine />
        <ListSettingItem title={t('phone_number')} value={shown(member?.tel)} topLine />
        <ListSettingItem title={t('mailbox')} value={shown(member?.email)} topLine />
        <ListSettingItem title={t('change_passwoed')} topLine onPress={() => goTo('ModifyPwd', { type: 3 })} />
      </Card>
      <Card style={styles.last}>
        <Press style={styles.signOut} onPress={() => alone(logOut)}>
          <Text style={styles.signOutLabel}>{t('sign_out')}</Text>
        </Press>
      </Card>
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { backgroundColor: theme.background },
  content: { paddingBottom: size(30) },
  last: { marginTop: size(50), paddingLeft: 0 },
  signOut: { height: size(100), alignItems: 'center', justifyContent: 'center' },
  signOutLabel: { fontSize: size(30), fontWeight: '500', color: theme.refuseTextColor },
}));
