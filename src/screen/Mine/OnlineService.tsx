import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/common/button/Button';
import { ClearableInput } from '#/common/input/ClearableInput';
import { PageBody } from '#/common/page/PageBody';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

/** The frame of a support chat. The service has no chat yet, so no screen leads here and nothing is sent. */
export default function OnlineService() {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const [text, setText] = useState('');
  return (
    <PageBody>
      <View style={[styles.bar, { paddingBottom: bottom + size(20) }]}>
        <ClearableInput placeholder={t('请描述您的问题')} value={text} boxStyle={styles.field} onChangeText={setText} />
        <Button small label={t('send')} disabled={!text} dimmed={!text} style={styles.send} onPress={() => {}} />
      </View>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { marginTop: 'auto', paddingHorizontal: size(28), flexDirection: 'row', gap: size(20) },
  field: { flex: 1, paddingHorizontal: size(30), borderRadius: size(24), backgroundColor: theme.inputBack },
  send: { minWidth: size(140) },
}));
