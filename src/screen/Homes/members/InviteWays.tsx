import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { ClearableInput } from '#/common/input/ClearableInput';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { isContact } from '../contact';
import { BLOCKING } from '../requests';
import { shareToWeChat } from './shareToWeChat';

type Invitation = { homeId: string; authAdmin: boolean };

/** The picture always belongs to the present `authAdmin`: while a request runs, and after it has failed, there is none. */
export function useQrCode(invitation: Invitation, isWanted: boolean) {
  const query = [invitation, isWanted];
  const { data, loading, failed, reload } = useLoad(
    async () => (isWanted ? ServiceApi.getFamilyMemberInviteQRCode(invitation) : ''),
    query,
  );
  return { uri: loading || failed || typeof data !== 'string' ? '' : data, reload };
}

function Way({ title, hint, children }: { title: string; hint: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View role="tabpanel" style={styles.way}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.hint}>{hint}</Text>
      {children}
    </View>
  );
}

export function ByQrCode({ uri, reload }: ReturnType<typeof useQrCode>) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  return (
    <Way title={t('face_to_face_invitation')} hint={t('use_velquarin_scan_code_jon_family')}>
      <View style={[styles.plate, !uri && styles.emptyPlate]}>
        {uri ? <CommonImage uri={uri} fit="contain" label={t('combined_family_qr_code')} style={styles.code} /> : null}
      </View>
      <View style={styles.validity}>
        <Text style={styles.hint}>{t('qrcode_valid_5min')}</Text>
        <Press hitSlop={size(30)} onPress={() => reload()}>
          <Text style={styles.refresh}>{t('refresh')}</Text>
        </Press>
      </View>
    </Way>
  );
}

export function ByWeChat({ invitation }: { invitation: Invitation }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  async function share() {
    const card = await ServiceApi.getFamilyMemberInviteInfo4Share(invitation, BLOCKING).catch(() => undefined);
    if (card?.url) void shareToWeChat(card);
  }
  return (
    <Way title={t('分享邀请')} hint={t('分享至微信/朋友圈邀请好友')}>
      <Button label={t('分享')} style={styles.button} onPress={() => oneAtATime(share)} />
    </Way>
  );
}

type ContactProps = { invitation: Invitation; contact: string; onContact: (contact: string) => void };

export function ByContact({ invitation, contact, onContact }: ContactProps) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  async function invite() {
    if (!isContact(contact)) return toast(t('please_enter_vaild_phone_number'), 'center');
    if (await isAccepted(ServiceApi.inviteFamilyMemberByTel({ ...invitation, tel: contact }, BLOCKING)))
      void systemAlert({ title: t('invire_success'), onlyOneButton: true, cancelText: t('ok') });
  }
  return (
    <View role="tabpanel" style={styles.way}>
      <ClearableInput
        placeholder={t('请输入被邀请人的手机号/邮箱')}
        inputMode="email"
        verbatim
        value={contact}
        boxStyle={styles.field}
        style={styles.typed}
        onChangeText={onContact}
        onSubmitEditing={() => oneAtATime(invite)}
      />
      <Button label={t('invite')} style={styles.button} onPress={() => oneAtATime(invite)} />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  way: { paddingTop: size(44), paddingBottom: size(50), paddingHorizontal: size(40), alignItems: 'center' },
  title: { marginBottom: size(10), textAlign: 'center', fontSize: size(34), fontWeight: '500', color: theme.textDefault },
  hint: { textAlign: 'center', fontSize: size(24), color: theme.listTextSub },
  plate: {
    width: size(400),
    height: size(400),
    marginTop: size(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(24),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: theme.listLine,
    backgroundColor: theme.qrPlate,
  },
  emptyPlate: { backgroundColor: theme.lightListCard },
  code: { width: size(360), height: size(360) },
  validity: { marginTop: size(28), flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: size(12) },
  refresh: { fontSize: size(24), fontWeight: '500', color: theme.categoryRunOn },
  field: {
    alignSelf: 'stretch',
    height: size(88),
    paddingHorizontal: size(24),
    borderRadius: size(24),
    backgroundColor: theme.dialogInputBg,
  },
  typed: { fontSize: size(24) },
  button: { width: size(614), marginTop: size(30) },
}));
