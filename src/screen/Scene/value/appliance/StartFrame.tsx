import type { ReactNode } from 'react';
import { ScrollView, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Press } from '#/common/button/Press';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderRightButton } from '#/common/page/HeaderButtons';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props = { onCancel: () => void; /** Without it, a choice saves by itself. */ onOk?: () => void; children: ReactNode };

/** The page on which a scene's action chooses how an appliance starts. */
export function StartFrame({ onCancel, onOk, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const cancel = (
    <Press style={styles.cancel} onPress={() => onCancel()}>
      <Text style={styles.cancelText}>{t('cancel')}</Text>
    </Press>
  );
  return (
    <>
      <HeaderBar title={t('选择启动模式')} left={cancel}>
        {onOk ? <HeaderRightButton text={t('ok1')} onPress={onOk} /> : null}
      </HeaderBar>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>{children}</ScrollView>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  cancel: { height: size(88), paddingLeft: size(28), justifyContent: 'center' },
  cancelText: { fontSize: size(30), color: theme.headerRight },
}));
