import { useState } from 'react';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { usePageDevice } from '../../../page/context';
import { MusicPlayerBar } from '../../MusicPlayerBar';
import { MusicVolumeModal } from '../../MusicVolumeModal';
import { MiyueSongs } from './MiyueSongs';
import { useMiyueList } from './useMiyueList';

/** The page of a MiYue host. Its five lists load at once, so that each tab is there when it is opened. */
export default function MiYue() {
  const t = useText();
  const device = usePageDevice();
  const deviceId = device.uuid;
  const [index, setIndex] = useState(0);
  const songs = useMiyueList(deviceId, { type: 'singlecollection' });
  const sheets = useMiyueList(deviceId, { type: 'songsheet' });
  const stations = useMiyueList(deviceId, { type: 'radiostation' });
  const charts = useMiyueList(deviceId, { type: 'list' });
  const folders = useMiyueList(deviceId, { type: 'localsonglist' });

  const tabs = [
    { label: t('song'), content: <MiyueSongs device={device} list="songs" pages={songs} /> },
    {
      label: t('playlist'),
      content: (
        <MiyueSongs
          device={device}
          list="sheet"
          pages={sheets}
          open={(sheet) => goTo('MiyueMusicList', { deviceId, type: '3', ...sheet })}
        />
      ),
    },
    { label: t('radio1'), content: <MiyueSongs device={device} list="radio" pages={stations} /> },
    { label: t('LIST'), content: <MiyueSongs device={device} list="chart" pages={charts} /> },
    {
      label: t('mine'),
      content: (
        <MiyueSongs
          device={device}
          list="folder"
          pages={folders}
          open={({ title }) => goTo('MiyueMusicList', { deviceId, type: '7', id: title, title })}
        />
      ),
    },
  ];
  return (
    <>
      <TabBar names={tabs.map(({ label }) => label)} index={index} onIndex={setIndex} />
      <Pager count={tabs.length} index={index} onIndex={setIndex} page={(each) => tabs[each]?.content} />
      <MusicPlayerBar progress="ring" device={device} />
      <MusicVolumeModal device={device} />
    </>
  );
}
