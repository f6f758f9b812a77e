import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { getHomeId, useHomeId } from '#/core/account/session';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { getAndRefreshRoomList } from '#/core/request/operations/room';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useNextScreen } from '#/navigation/useNextScreen';
import { NoHome, useIsHomeless } from '#/screen/Home/shared/NoHome';
import type { FloorRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { setRoomScreenGridMode, useRoomScreenGridMode, useRoomScreenShowBgSource } from '../settings';
import { CardList, CardTab } from '../shared/CardTab';
import { useFloors } from '../shared/useFloors';
import { useTabLoad } from '../shared/useTabLoad';
import { RoomCard } from './RoomCard';

const shows = ['homes', 'rooms'] as const;

export default function RoomTabScreen() {
  const t = useText();
  const homeId = useHomeId();
  const isHomeless = useIsHomeless();
  const grid = useRoomScreenGridMode();
  const { floors, index, onIndex, reset } = useFloors();
  const { data, loading, failed, reload } = useTabLoad(getAndRefreshRoomList, shows);
  useOnEvents(['homes_changed'], reset);
  useNextScreen('RoomDetailScreen');

  const isListUnknown = failed ? !data : loading;
  const frame = { grid, onGrid: setRoomScreenGridMode };
  if (isHomeless)
    return (
      <CardTab {...frame}>
        <NoHome />
      </CardTab>
    );
  if (floors.length === 0)
    return <CardTab {...frame}>{isListUnknown ? <NotLoaded loading={loading} reload={reload} /> : <NoRooms reload={reload} />}</CardTab>;

  const hasMultipleFloors = floors.length > 1;
  const tabs = <TabBar key={homeId} large names={floors.map(({ name }) => name)} index={index} onIndex={onIndex} />;
  return (
    <CardTab
      {...frame}
      heading={hasMultipleFloors ? tabs : t('combined_my_room')}
      onSettings={() => goTo('RoomScreenSetting', { hasMultipleFloors })}
    >
      <Pager
        key={homeId}
        count={floors.length}
        index={index}
        onIndex={onIndex}
        page={(place) => <Floor key={floors[place]!.uuid} floor={floors[place]!} reloadFloors={reload} />}
      />
    </CardTab>
  );
}

/** Shows the rooms of the stored floor at once, and then those of its own request, which is repeated when the stored ones change. */
function Floor({ floor, reloadFloors }: { floor: FloorRecord; reloadFloors: () => void }) {
  const grid = useRoomScreenGridMode();
  const pictured = useRoomScreenShowBgSource();
  const { data, loading, failed, reload, refresh } = useLoad(
    (options) => ServiceApi.getRoomList({ layerId: floor.uuid }, options),
    [floor],
    { shows },
  );

  function reloadAll() {
    reloadFloors();
    reload();
  }

  return (
    <CardList
      items={data?.rooms ?? floor.rooms}
      grid={grid}
      card={(room) => <RoomCard room={room} grid={grid} pictured={pictured} />}
      empty={loading && !failed ? null : <NoRooms reload={reloadAll} />}
      onRefresh={refresh}
    />
  );
}

function NoRooms({ reload }: { reload: () => void }) {
  const styles = useStyles();
  const t = useText();
  // The home may not be known yet.
  const manage = () => (getHomeId() ? goTo('FloorManagementScreen', { homeId: getHomeId() }) : goTo('HomeListScreen', {}));
  return (
    <CommonEmptyView type="device" title={t('combined_no_yet_room')} onPicture={manage}>
      <Button small label={t('combined_manage_room')} style={styles.button} onPress={manage} />
      <Button small kind="quiet" label={t('refresh')} style={styles.button} onPress={reload} />
    </CommonEmptyView>
  );
}

const useStyles = makeStyles((_, size) => ({ button: { minWidth: size(360), marginTop: size(40) } }));
