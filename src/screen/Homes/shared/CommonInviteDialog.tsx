import { Text, View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { CommonImage } from '#/common/display/CommonImage';
import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

export const ScanType = { address: 1, home: 2 } as const;

export type InviteQuestion = {
  /** A `ScanType`, `home` by default. Any other number shows `scanData` as it is. */
  scanType?: number;
  scanData?: string;
  homeName?: string;
  /** The question under the home's name. */
  tip?: string;
};

/** Asks whether to join a home or to follow a scanned code. */
export const showInviteDialog = async (question: InviteQuestion) =>
  (await show<boolean>((close) => <CommonInviteDialog {...question} close={() => close(false)} confirm={() => close(true)} />, asDialog)
    .answer) ?? false;

type Props = InviteQuestion & { close: () => void; confirm: () => void };

function CommonInviteDialog({ scanType = ScanType.home, scanData, homeName, tip, close, confirm }: Props) {
  const styles = useStyles();
  const t = useText();
  const joins = scanType === ScanType.home;
  const name = t(joins ? '发现家庭' : 'scanning_results');
  const lead = joins ? homeName && `【${homeName}】` : scanType === ScanType.address && t('sure_jump_to');
  return (
    <Sheet name={name} footer={<PopupFooter type="double" cancelText={t('取消')} cancelPress={close} okPress={confirm} />}>
      <View style={styles.body}>
        <Text role="heading" style={styles.title}>
          {name}
        </Text>
        {joins ? <CommonImage name="home/home_logo_dark" style={styles.logo} /> : null}
        {lead ? <Text style={styles.lead}>{lead}</Text> : null}
        <Text selectable={!joins} style={styles.words}>
          {joins ? (tip ?? t('是否加入该家庭?')) : scanData}
        </Text>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  body: { minHeight: size(610), padding: size(40), alignItems: 'center', gap: size(24) },
  title: { marginBottom: size(66), fontSize: size(30), fontWeight: '500', color: theme.dialogTitleColor },
  logo: { width: size(200), height: size(200) },
  lead: { textAlign: 'center', fontSize: size(32), fontWeight: '500', color: theme.categoryRunOn },
  words: { maxWidth: '100%', textAlign: 'center', fontSize: size(28), lineHeight: size(40), color: theme.titleTextColor },
}));
