import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { useSettings } from '../context';
import type { Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';

const commands: [funNo: FunKey, title: TextKey, value: TextKey, question?: TextKey][] = [
  ['close', 'stop_all_func', 'stop'],
  ['filter_reset', 'filter_reset', 'reset1', 'confirm_reset_filter'],
];

export default function Kohler() {
  const t = useText();
  const { device } = useSettings();
  const rows = commands.map(([fun, title, value, question]): Row => ({
    kind: 'command',
    needs: fun,
    title: t(title),
    value: t(value),
    arrow: false,
    question: question && { content: t(question) },
    write: { fun, hold: true },
  }));
  return <SettingRows device={device} groups={[{ rows }]} />;
}
