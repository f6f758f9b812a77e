import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { useFun } from '#/core/home/useFun';
import { getCurFunValName } from '#/device/funs';
import { toFunKey, type FunKey } from '#/service/funKey';
import type { FunEntry } from '#/service/records';
import { usePageDevice } from '../../page/context';
import { CommonItem } from './CommonItem';
import { CommonSliderItem } from './CommonSliderItem';

type Props = {
  funs: readonly FunEntry[];
  /** Without it, or without an answer, a row has its function's name. */
  titleOf?: (funNo: FunKey) => string | undefined;
  disabled?: boolean;
  /** A tap on a function that has listed values. The owner offers them. */
  onChoose: (funNo: FunKey, title: string) => void;
};

/** One row for each function, by its value type: a switch, a listed value or a slider. Other types have none. */
export const FunRows = ({ funs, titleOf, disabled = false, onChoose }: Props) =>
  funs.map(({ funNo: listed, funNoName, valType, canControl }) => {
    const funNo = toFunKey(listed);
    const title = titleOf?.(funNo) ?? funNoName ?? '';
    const row = { funNo, title, disabled: disabled || canControl === false };
    if (String(valType) === '1') return <SwitchRow key={funNo} {...row} />;
    if (String(valType) === '2') return <ValueRow key={funNo} {...row} onPress={() => onChoose(funNo, title)} />;
    return String(valType) === '4' ? <CommonSliderItem key={funNo} {...row} /> : null;
  });

type RowProps = { funNo: FunKey; title: string; disabled?: boolean };

/** Echoes are held unless `hold` is false. */
export function SwitchRow({ funNo, title, disabled, hold = true }: RowProps & { hold?: boolean }) {
  const { on, send } = useFun(usePageDevice(), funNo);
  return (
    <CommonItem title={title} disabled={disabled}>
      <ToggleSwitch name={title} value={on} disabled={disabled} onValueChange={(next) => send(next, { hold })} />
    </CommonItem>
  );
}

/** Shows the name of the function's value, or of `usual` while it has none. */
export function ValueRow({ funNo, usual = '', ...row }: RowProps & { usual?: string; onPress: () => void }) {
  const device = usePageDevice();
  const { value } = useFun(device, funNo);
  return <CommonItem {...row} content={getCurFunValName(device, funNo, value || usual)} />;
}
