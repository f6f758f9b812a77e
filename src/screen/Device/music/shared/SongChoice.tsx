import { useState } from 'react';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { TabBar } from '#/common/page/TabBar';
import { checkParseJson } from '#/core/format/check';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import type { Choice, HostChoices, Mark } from './choice';

type Props = { device: DeviceRecord; host: HostChoices; /** What is chosen at first. */ value: string; onChoose: (choice: Choice) => void };

/** All that a host can play later, as the tabs of its library. */
export function SongChoice({ device, host, value, onChoose }: Props) {
  const t = useText();
  const tabs = host.useTabs(device);
  const [index, setIndex] = useState(0);
  const [search, setSearch] = useState({ text: '', count: 0 });
  const [mark, setMark] = useState<Mark | undefined>(() => host.markOf?.(checkParseJson(value)));
  const tab = tabs[index] ?? tabs[0];
  if (!tab) return null;
  const { List, kind, searches } = tab;

  function submit(text: string) {
    setSearch({ text, count: search.count + 1 });
    // Songs are found on the first tab. The others load again.
    if (text && !searches && kind === tabs[0]?.kind) setIndex(0);
  }
  return (
    <>
      {searches || host.searchesAlways ? <SearchFilterBar placeholderText={t('search_music1')} searchEnd={submit} /> : null}
      {tabs.length > 1 ? <TabBar names={tabs.map(({ label }) => t(label))} index={index} onIndex={setIndex} /> : null}
      <List
        key={`${index} ${search.count}`}
        device={device}
        search={search.text}
        chosenId={mark?.kind === kind ? mark.id : ''}
        choose={(choice) => {
          setMark({ kind, id: choice.id });
          onChoose(choice);
        }}
      />
    </>
  );
}
