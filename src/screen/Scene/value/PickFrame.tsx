import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderRightButton } from '#/common/page/HeaderButtons';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props = { title: string; onCancel: () => void; /** Without it, a choice saves by itself. */ onOk?: () => void; children: ReactNode };

/** A page with its own way out, on which a scene's action chooses its value. The children bring their own list. */
export function PickFrame({ title, onCancel, onOk, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const cancel = (
    <Press style={styles.cancel} onPress={() => onCancel()}>
      <Text style={styles.cancelText}>{t('cancel')}</Text>
    </Press>
  );
  return (
    <>
      <HeaderBar title={title} left={cancel}>
        {onOk ? <HeaderRightButton text={t('ok1')} onPress={onOk} /> : null}
      </HeaderBar>
      {children}
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  cancel: { height: size(88), paddingLeft: size(28), justifyContent: 'center' },
  cancelText: { fontSize: size(30), color: theme.headerRight },
}));
