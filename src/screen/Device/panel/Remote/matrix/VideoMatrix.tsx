import { useEffect, useState } from 'react';
import { checkParseJson } from '#/core/format/check';
import { channelOf, outputsOfReport } from '#/device/matrix';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { inputNumbered, useMatrixChannels } from './useMatrixChannels';
import { VideoMatrixGrid } from './VideoMatrixGrid';

/** The last whole report of a function. A matrix also repeats single commands, which say nothing of the other outputs. */
function useReport(value: string | undefined) {
  const [last, setLast] = useState({ value, members: {} as Record<string, unknown>, read: false });
  if (last.read && last.value === value) return last.members;
  const members = checkParseJson(value);
  const next = { value, read: true, members: Object.keys(members).length > 1 ? members : last.members };
  setLast(next);
  return next.members;
}

/** How long a matrix has to report what it was told. */
const REPORT_LIMIT = 5000;

/** Whether any output is on. After a tap it is what was asked for, until the matrix reports anew. */
function useMainSwitch(anyOn: boolean, report: string | undefined) {
  const [asked, setAsked] = useState<{ on: boolean; instead: string | undefined }>();
  useEffect(() => {
    const timer = asked && setTimeout(() => setAsked(undefined), REPORT_LIMIT);
    return () => clearTimeout(timer);
  }, [asked]);
  const on = asked && asked.instead === report ? asked.on : anyOn;
  return { on, ask: () => setAsked({ on: !on, instead: report }) };
}

/** A matrix that reports and takes its switches and its routes as one value each. */
export default function VideoMatrix() {
  const t = useText();
  const { values, write } = usePanelDevice();
  const channels = useMatrixChannels();
  const outputs = outputsOfReport(useReport(values.switch), useReport(values.changeio));
  const main = useMainSwitch(
    outputs.some(({ on }) => on),
    values.switch,
  );
  // A command names one output, so it must not replace the report.
  const send = (funNo: FunKey, no: string, value: string) => write([{ funNo, value: JSON.stringify({ [no]: value }), sendOnly: true }]);

  function toggleAll() {
    main.ask();
    send('switch', '0', String(!main.on));
  }
  return (
    <VideoMatrixGrid
      outputs={outputs}
      channels={channels}
      inputName={({ input }) => input && (channelOf(channels, input)?.channelName || inputNumbered(t, input))}
      main={{ on: main.on, toggle: toggleAll }}
      onRoute={({ channelNo }, { no }) => send('changeio', no, String(channelNo))}
      onSwitch={({ no, on }) => send('switch', no, String(!on))}
    />
  );
}
