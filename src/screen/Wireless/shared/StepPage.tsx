import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonImage } from '#/common/display/CommonImage';
import { BasePage } from '#/common/page/BasePage';
import type { PictureName } from '#/img/picture';
import { makeStyles } from '#/theme/theme';

type Props = {
  headerTitle: string;
  title: string;
  /** Stands between the title and the text. */
  name?: string;
  text?: string;
  picture?: PictureName;
  children?: ReactNode;
  /** Without it there is no button. */
  next?: { label: string; onPress: () => void };
};

/** One step of setting something up: what to do, and the way on. */
export function StepPage({ headerTitle, title, name, text, picture, children, next }: Props) {
  const styles = useStyles();
  return (
    <BasePage bottomSafe headerTitle={headerTitle}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {name ? <Text style={styles.name}>{name}</Text> : null}
        {text ? <Text style={styles.text}>{text}</Text> : null}
        {children ? <View style={styles.children}>{children}</View> : null}
        {picture ? <CommonImage name={picture} style={styles.picture} /> : null}
      </ScrollView>
      {next ? <Button {...next} style={styles.button} /> : null}
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  content: {
    width: '100%',
    maxWidth: size(750),
    alignSelf: 'center',
    paddingHorizontal: size(56),
    paddingTop: size(50),
    paddingBottom: size(30),
  },
  title: { fontSize: size(50), lineHeight: size(62), color: theme.titleTextColor },
  name: { marginTop: size(24), fontSize: size(30), fontWeight: '500', color: theme.titleTextColor },
  text: { marginTop: size(16), fontSize: size(28), lineHeight: size(40), color: theme.subTitleTextColor },
  children: { marginTop: size(50), gap: size(24) },
  picture: { width: size(480), height: size(480), marginTop: size(50), alignSelf: 'center' },
  button: { marginVertical: size(18) },
}));
