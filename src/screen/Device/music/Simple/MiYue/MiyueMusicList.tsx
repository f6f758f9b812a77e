import type { ParamsOf } from '#/navigation/goTo';
import { useRouteHost } from '../../useRouteHost';
import { HostPage } from '../HostPage';
import { MiyueSongs } from './MiyueSongs';
import { useMiyueList } from './useMiyueList';

/** The songs of a sheet or of a local folder of a MiYue host. */
export default function MiyueMusicList({ params: { deviceId, type, id, title } }: { params: ParamsOf<'MiyueMusicList'> }) {
  const device = useRouteHost(deviceId);
  const isFolder = type === '7';
  const pages = useMiyueList(deviceId, isFolder ? { type: 'localsong', musicType: 0, name: id } : { type: 'slistsong', id });
  return (
    <HostPage family="miyue" device={device} title={title || (isFolder ? String(id) : undefined)}>
      <MiyueSongs device={device} list={isFolder ? 'folder' : 'sheet'} parent={id} pages={pages} />
    </HostPage>
  );
}
