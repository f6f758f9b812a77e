import { Portal } from './Portal';
import { Sheet, type SheetProps } from './Sheet';
import { LEAVE_IN_TURN } from './show';

type Props = Omit<SheetProps, 'position' | 'height' | 'closeOnBackdrop'> & {
  visible: boolean;
  onClose: () => void;
  /** In design units. Without it the sheet fits its children. */
  contextHeight?: number;
  isAllScreen?: boolean;
  maskClosable?: boolean;
};

/** A sheet that is open while `visible` is set. */
export const BottomModal = ({ visible, onClose, contextHeight, isAllScreen, maskClosable, ...sheet }: Props) =>
  visible ? (
    <Portal leave={LEAVE_IN_TURN} onClose={onClose}>
      <Sheet inTurn {...sheet} position={isAllScreen ? 'screen' : 'bottom'} height={contextHeight} closeOnBackdrop={maskClosable} />
    </Portal>
  ) : null;
