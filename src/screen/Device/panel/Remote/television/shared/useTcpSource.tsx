import { useState } from 'react';
import { LabeledInput } from '#/common/input/LabeledInput';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

/** An input, for TVs that are sent its kind and its number. */
export type TcpSource = { type: string; index: string };

export const sourceTypes = ['HDMI', 'COMPOSITEVIDIO', 'WEIGHTEDVIDIO', 'SCREENMIRROR'];

/** A number from 1 to 9999, out of whatever was typed. Without a digit it stays empty, so that it can be typed anew. */
export function clampSourceIndex(typed: string) {
  const digits = typed.replace(/\D/g, '');
  return digits && String(Math.min(Math.max(Number(digits), 1), 9999));
}

/** The form of such an input, which begins with `stored`. `confirm` hands it over once it is complete. */
export function useTcpSource(stored: TcpSource, take: (source: TcpSource) => void) {
  const t = useText();
  const styles = useStyles();
  const [type, setType] = useState(sourceTypes.includes(stored.type) ? stored.type : sourceTypes[0]!);
  const [index, setIndex] = useState(clampSourceIndex(stored.index) || '1');
  return {
    type,
    setType,
    numberField: (
      <LabeledInput
        label={t('输入源索引')}
        value={index}
        placeholder="1-9999"
        keyboardType="number-pad"
        style={styles.number}
        onChangeText={(text) => setIndex(clampSourceIndex(text))}
      />
    ),
    confirm: () => (index ? take({ type, index }) : toast(t('please_enter_named', { value1: t('索引') }), 'center')),
  };
}

const useStyles = makeStyles(() => ({ number: { textAlign: 'right' } }));
