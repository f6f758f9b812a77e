import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/common/button/Button';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props = {
  /** The children bring their own list. */
  fills?: boolean;
  /** "Save" unless given. */
  saveText?: string;
  onSave: () => void;
  children: ReactNode;
};

/** The body of a value editor: its rows, and under them a bar with the save button. */
export function FunEditorFrame({ fills, saveText, onSave, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      {fills ? (
        <View style={styles.list}>{children}</View>
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
          {children}
        </ScrollView>
      )}
      <View style={[styles.bar, { paddingBottom: bottom }]}>
        <Button label={saveText ?? t('save')} style={styles.button} onPress={onSave} />
      </View>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  rows: { flexGrow: 1, width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingBottom: size(40) },
  list: { flex: 1 },
  bar: { backgroundColor: theme.commonItemBg, boxShadow: theme.barShadow },
  button: { marginVertical: size(40) },
}));
