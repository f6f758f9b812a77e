import { Text } from 'react-native';
import { SettingList } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

/** The values are settings of the build. */
const contacts = [
  { title: '客服电话', icon: 'mine_dianhua', value: process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? '400-000-0000' },
  { title: '联系邮箱', icon: 'mine_youxiang', value: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'help@velquarin.example' },
] as const;

export default function PurchaseServiceScreen() {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme();
  const groups = contacts.map((contact) => ({
    rows: [{ ...contact, title: t(contact.title), iconColor: theme.listLeftIcon, style: styles.row }],
  }));
  return (
    <SettingList groups={groups}>
      <Text style={styles.hours}>{t('workHourTime')}</Text>
    </SettingList>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(120) },
  hours: { marginTop: -size(18), textAlign: 'center', fontSize: size(24), color: theme.listTextSub },
}));
