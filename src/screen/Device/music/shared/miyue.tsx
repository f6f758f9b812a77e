import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { onWindowBack } from '#/common/overlay/onWindowBack';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { useText, type TextKey } from '#/locales/text';
import { playMusic, type MiyuePlace } from '../Simple/MiYue/commands';
import { MiyueSongs } from '../Simple/MiYue/MiyueSongs';
import { useMiyueList } from '../Simple/MiYue/useMiyueList';
import type { ChoiceListProps, HostChoices } from './choice';

type Level = {
  title: TextKey;
  request: object;
  list: MiyuePlace['list'];
  parent?: string | number;
  opens?: (id: string | number, name: string) => Level;
};

const menu: Level[] = [
  { title: 'song', request: { type: 'singlecollection' }, list: 'songs' },
  {
    title: 'playlist',
    request: { type: 'songsheet' },
    list: 'sheet',
    opens: (id) => ({ title: 'song', request: { type: 'slistsong', id }, list: 'sheet', parent: id }),
  },
  { title: 'radio_station', request: { type: 'radiostation' }, list: 'radio' },
  { title: 'LIST', request: { type: 'list' }, list: 'chart' },
];

const folders: Level = {
  title: 'my_music',
  request: { type: 'localsonglist' },
  list: 'folder',
  opens: (_id, name) => ({ title: 'my_music', request: { type: 'localsong', name }, list: 'folder', parent: name }),
};

/** One list, and those inside of it. */
function Levels({ first, onBack, ...props }: ChoiceListProps & { first: Level; onBack?: () => void }) {
  const t = useText();
  const [inside, setInside] = useState<Level>();
  const level = inside ?? first;
  const back = inside ? () => setInside(undefined) : onBack;
  const goesBack = !!back;
  const leaveLevel = useEffectEvent(() => back?.());
  // The phone's back key leaves one list, as the arrow does, and not the whole choice.
  useEffect(() => (goesBack ? onWindowBack(() => leaveLevel()) : undefined), [goesBack]);
  return (
    <>
      {back ? <HeaderBar title={t(level.title)} left={<HeaderBackButton onPress={back} />} /> : null}
      <LevelList {...props} key={String(level.parent)} level={level} enter={setInside} />
    </>
  );
}

function LevelList({ device, chosenId, choose, level, enter }: ChoiceListProps & { level: Level; enter: (level: Level) => void }) {
  const { request, list, parent, opens } = level;
  const pages = useMiyueList(device.uuid, request);
  // A song of one list is another entry than the same song in another.
  const before = `${list} ${parent ?? ''} `;
  const shared = { device, pages, list, parent };
  if (opens) return <MiyueSongs {...shared} open={({ id, title }) => enter(opens(id, title))} />;
  return (
    <MiyueSongs
      {...shared}
      choosing={{
        chosen: chosenId.startsWith(before) ? chosenId.slice(before.length) : '',
        choose: ({ id, title, place }) => choose({ id: before + id, name: title, write: playMusic(device, id, place)[0]! }),
      }}
    />
  );
}

function Collected(props: ChoiceListProps) {
  const t = useText();
  const [level, setLevel] = useState<Level>();
  if (level) return <Levels {...props} first={level} onBack={() => setLevel(undefined)} />;
  return (
    <View>
      <Card>
        {menu.map((entry, index) => (
          <ListSettingItem key={entry.title} title={t(entry.title)} topLine={index > 0} onPress={() => setLevel(entry)} />
        ))}
      </Card>
    </View>
  );
}

const tabs = [
  { label: 'collect', kind: 'entry', List: Collected },
  { label: 'my_music', kind: 'entry', List: (props: ChoiceListProps) => <Levels {...props} first={folders} /> },
] as const;

export const miyueChoices: HostChoices = { useTabs: () => tabs, missing: 'combined_please_selectmusic' };
