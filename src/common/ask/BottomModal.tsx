import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { Answers } from './Answers';
import { Floating } from './Floating';
import { Sheet, type SheetProps } from './Sheet';
import { LEAVE_IN_TURN } from './show';

type Props = Omit<SheetProps, 'place' | 'height' | 'closeOnBackdrop'> & {
  visible: boolean;
  onClose: () => void;
  /** In design units. Without it the sheet fits its children. */
  contextHeight?: number;
  isAllScreen?: boolean;
  maskClosable?: boolean;
};

/** A sheet that its screen opens with a flag. */
export const BottomModal = ({ visible, onClose, contextHeight, isAllScreen, maskClosable, ...sheet }: Props) =>
  visible ? (
    <Floating leave={LEAVE_IN_TURN} onClose={onClose}>
      <Sheet inTurn {...sheet} place={isAllScreen ? 'screen' : 'bottom'} height={contextHeight} closeOnBackdrop={maskClosable} />
    </Floating>
  ) : null;

type ConfirmProps = {
  name: string;
  confirmVisible: boolean;
  hideConfirm: () => void;
  cancelFunc?: () => void;
  confirmFunc?: () => void;
  child: ReactNode;
  confirmStyle?: StyleProp<TextStyle>;
};

/** Yes or no about something that the screen draws. For words alone there is `confirm`. */
export function ConfirmModal({ name, confirmVisible, hideConfirm, cancelFunc, confirmFunc, child, confirmStyle }: ConfirmProps) {
  const styles = useStyles();
  const t = useText();
  if (!confirmVisible) return null;
  const hidingAfter = (act?: () => void) => () => {
    act?.();
    hideConfirm();
  };
  const answers = <Answers okText={t('ok1')} okStyle={confirmStyle} onOk={hidingAfter(confirmFunc)} onCancel={hidingAfter(cancelFunc)} />;
  return (
    <Floating onClose={hideConfirm}>
      <Sheet place="centre" role="alertdialog" name={name} footer={answers} maskStyle={styles.mask} style={styles.box}>
        <View style={styles.child}>{child}</View>
      </Sheet>
    </Floating>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  mask: { backgroundColor: theme.confirmMask },
  box: { width: size(600), borderRadius: size(20) },
  child: { minHeight: size(220), padding: size(20), alignItems: 'center', justifyContent: 'center' },
}));
