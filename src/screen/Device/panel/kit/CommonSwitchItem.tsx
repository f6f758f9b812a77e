import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { makeStyles, ThemeProvider, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { CommonMoreSettingsModal } from './CommonMoreSettingsModal';
import { PowerPill } from './PowerPill';

export type MoreSettingsHandle = { openModal: () => void; closeModal: () => void };

type Props = {
  /** For a device that is not on by its `switch`. */
  switchVal?: boolean;
  /** In place of writing `switch`. */
  onPress?: () => void;
  showBtn?: boolean;
  disabled?: boolean;
  leftComponent?: ReactNode;
  /** What the sheet of further settings holds. Without it there is no more button. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<MoreSettingsHandle>;
};

/** The foot of a panel: on and off, and beside it the way to further settings. */
export function CommonSwitchItem({ switchVal, onPress, showBtn = true, disabled, leftComponent, children, style, ref }: Props) {
  const styles = useStyles();
  const { scheme, size } = useTheme();
  const t = useText();
  const device = usePageDevice();
  const power = useFun(device, 'switch');
  const on = switchVal ?? power.on;
  const [open, setOpen] = useState(false);
  useImperativeHandle(ref, () => ({ openModal: () => setOpen(true), closeModal: () => setOpen(false) }));
  return (
    <View style={[styles.line, style]}>
      <View style={styles.left}>{leftComponent}</View>
      {showBtn ? <PowerPill on={on} disabled={disabled} onPress={onPress ?? (() => power.send(!on, { hold: true }))} /> : null}
      {children ? (
        <Press
          aria-label={t('more_settings')}
          disabled={!on}
          hitSlop={size(4)}
          style={[styles.more, !on && styles.dimmed]}
          onPress={() => setOpen(true)}
        >
          <ThemeProvider scheme={device.hasBg ? 'dark' : scheme}>
            <CommonImage name="common/more_btn" style={styles.picture} />
          </ThemeProvider>
        </Press>
      ) : null}
      <CommonMoreSettingsModal visible={open} onClose={() => setOpen(false)}>
        {children}
      </CommonMoreSettingsModal>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  line: { width: size(750), maxWidth: '100%', height: size(104), alignSelf: 'center', alignItems: 'center' },
  left: { position: 'absolute', top: size(12), left: size(95) },
  more: { position: 'absolute', top: size(12), right: size(95) },
  dimmed: { opacity: 0.5 },
  picture: { width: size(80), height: size(80) },
}));
