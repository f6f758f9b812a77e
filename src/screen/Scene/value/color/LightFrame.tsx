import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SliderCell } from '#/common/list/cells/SliderCell';
import type { Range } from '#/common/slider/range';
import { getDeviceFunMaxVal, getDeviceFunMinVal } from '#/device/funs';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { FunEditorFrame } from '../FunEditorFrame';

export const brightRangeOf = (device: Partial<DeviceRecord>): Range => ({
  min: getDeviceFunMinVal(device, 'bright'),
  max: getDeviceFunMaxVal(device, 'bright') || 100,
  step: 1,
});

type Props = {
  bright: number;
  range: Range;
  /** `finished` when the finger has lifted. */
  onBright: (bright: number, finished: boolean) => void;
  onSave: () => void;
  /** The colour control. */
  children: ReactNode;
};

/** The layout of the three colour editors: a colour control over a brightness row. */
export function LightFrame({ bright, range, onBright, onSave, children }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <FunEditorFrame onSave={onSave}>
      <View style={styles.stage}>{children}</View>
      <SliderCell
        title={t('brightness')}
        unit="%"
        value={bright}
        range={range}
        onPreview={(value) => onBright(Math.trunc(value), false)}
        onSend={(value) => onBright(Math.trunc(value), true)}
      />
    </FunEditorFrame>
  );
}

const useStyles = makeStyles((_, size) => ({
  stage: { flexGrow: 1, minHeight: size(580), maxHeight: size(840), alignItems: 'center', justifyContent: 'center' },
}));
