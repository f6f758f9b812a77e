import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { goBack } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { Form, useIsTight } from './Form';

type Props = { title: string; button: string; onSubmit: () => void; children: ReactNode };

/** A title, a few fields and the button that leads on. */
export function AccountPage({ title, button, onSubmit, children }: Props) {
  const styles = useStyles();
  const isTight = useIsTight();
  const t = useText();
  return (
    <View style={styles.page}>
      <Form>
        <Press aria-label={t('back')} style={styles.close} onPress={() => goBack()}>
          <CommonImage name="common/close_dark" style={styles.cross} />
        </Press>
        <View style={styles.column}>
          <Text role="heading" style={[styles.title, isTight && styles.lowTitle]}>
            {title}
          </Text>
          {children}
          <View style={styles.button}>
            <Button kind="next" label={button} onPress={onSubmit} />
          </View>
        </View>
      </Form>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1, backgroundColor: theme.background2 },
  close: { alignSelf: 'flex-end', marginRight: size(14), padding: size(14) },
  cross: { width: size(60), height: size(60) },
  column: { width: size(640) },
  title: { marginTop: size(90), marginBottom: size(79), fontSize: size(50), fontWeight: '500', color: theme.textDefault },
  lowTitle: { marginTop: -size(50), marginBottom: size(24) },
  button: { marginVertical: size(45) },
}));
