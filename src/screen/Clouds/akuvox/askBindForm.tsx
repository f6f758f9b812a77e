import { useState } from 'react';
import { Text, View } from 'react-native';
import { ClearableInput } from '#/common/input/ClearableInput';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { DialogButtons } from '#/common/overlay/DialogButtons';
import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import type { AkuvoxAuthInfo } from '#/service/akuvox';
import { makeStyles, useTheme } from '#/theme/theme';
import type { BindForm } from './bindForm';
import { pickMember, type Member } from './pickMember';

type Members = AkuvoxAuthInfo['members'];

/** Asks who becomes a new family user. Resolves with the form as it stands, or undefined when the user cancels. */
export const askBindForm = (members: Members) => show<BindForm>((close) => <BindDialog members={members} close={close} />, asDialog).answer;

const fields = [
  ['email', 'combined_please_enter_email'],
  ['firstName', 'surname'],
  ['lastName', 'personal_name'],
] as const;

function BindDialog({ members, close }: { members: Members; close: (form?: BindForm) => void }) {
  const styles = useStyles();
  const { theme } = useTheme();
  const t = useText();
  const [member, setMember] = useState<Member>();
  const [texts, setTexts] = useState({ email: '', firstName: '', lastName: '' });
  const title = t('combined_bind_family_member');
  const answers = <DialogButtons okText={t('ok1')} onOk={() => close({ memberId: member?.id ?? '', ...texts })} onCancel={() => close()} />;
  return (
    <Sheet position="centre" name={title} footer={answers} style={styles.box}>
      <View style={styles.form}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <ListSettingItem
          title={t('member')}
          value={member?.name ?? t('combined_select_member')}
          arrow="down"
          style={styles.field}
          onPress={() => void pickMember(members).then((picked) => picked && setMember(picked))}
        />
        {fields.map(([name, hint]) => (
          <ClearableInput
            key={name}
            {...(name === 'email' && { verbatim: true, inputMode: 'email' })}
            placeholder={t(hint)}
            placeholderTextColor={theme.dialogInputPlaceHolder}
            value={texts[name]}
            boxStyle={styles.field}
            onChangeText={(text) => setTexts((last) => ({ ...last, [name]: text }))}
          />
        ))}
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { width: size(600), minHeight: size(600) },
  form: { padding: size(30), gap: size(16) },
  title: { marginVertical: size(10), textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.titleTextColor },
  field: {
    minHeight: size(84),
    paddingLeft: size(24),
    paddingRight: size(24),
    borderRadius: size(20),
    backgroundColor: theme.dialogInputBg,
  },
}));
