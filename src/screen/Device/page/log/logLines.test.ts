import { expect, test } from 'vitest';
import { textNow } from '#/locales/text';
import { entriesOf, logLines, type LogEntry } from './logLines';

const drawn = (entries: LogEntry[]) =>
  logLines(entries, textNow).map((line) =>
    line.type === 'day' ? `${line.date} ${line.weekday}` : line.text + (line.lastOfDay ? '.' : ''),
  );

const row = (desc: string, more = {}) => ({ uuid: desc, logTimeStamp: 1, logTime: '10:00', desc, ...more });

test('a day that spans two pages is one group, without the rows that came twice or say nothing', () => {
  const day = (logDate: string, ...listSub: ReturnType<typeof row>[]) => ({ logDate, logWeekDay: 'Fr', listSub });
  const pages = [
    [day('05-08', row('a', { fromDesc: 'Nora' }), row('b'))],
    [day('05-08', row('b'), row('c'), row('')), day('05-07', row('')), day('05-01', row('d', { uuid: '' }), row('d', { uuid: '' }))],
  ];
  expect(drawn(pages.flatMap(entriesOf))).toEqual(['05-08 Fr', 'a (Nora)', 'b', 'c.', '05-01 Fr', 'd', 'd.']);
});

test("a reading's weekday is that of the phone's calendar", () => {
  const late = row('21℃', { logDate: '2026-12-26', logTimeStamp: new Date('2026-12-26T23:30').getTime() });
  const undated = row('20℃', { logDate: '2026-12-25', logTimeStamp: undefined });
  expect(drawn([late, undated])).toEqual(['2026-12-26 Sat', '21℃.', '2026-12-25 ', '20℃.']);
});
