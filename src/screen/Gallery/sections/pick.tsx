import { useState } from 'react';
import { View } from 'react-native';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { readDevice } from '#/core/home/readRecords';
import type { PickedRoom } from '#/core/home/roomPicker';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { pushAndWait } from '#/navigation/goTo';
import { ActionSummary } from '#/screen/Pick/records/ActionSummary';
import { JoinRow } from '#/screen/Pick/records/JoinRow';
import { SelectListItem } from '#/screen/Pick/records/SelectListItem';
import { selectFloorAndRoom, type Place } from '#/screen/Pick/selectFloorAndRoom';
import { RowKind, selectRecords, type PickOptions, type PickRow } from '#/screen/Pick/selectRecords';
import { selectRoom } from '#/screen/Pick/selectRoom';
import { readEnds } from '#/screen/Pick/time/codec';
import { endText } from '#/screen/Pick/time/texts';
import { actionText, newTimer } from '#/screen/Pick/time/timer';
import type { DeviceTimer } from '#/service/device';
import { CategoryEnum } from '#/service/kinds';
import { Sample } from '../Sample';

export default function Pick() {
  // The main page names the home and brings its rooms.
  const { data: home } = useLoad(() => ServiceApi.getMainPage());
  return home ? (
    <>
      <Records />
      <Places />
      <Timers />
      <Rows />
    </>
  ) : null;
}

async function homeDevices() {
  const reply = await ServiceApi.getAllDeviceList({ page: 1 });
  if (reply.code !== '200' || !reply.obj) throw reply;
  return reply.obj.flatMap((sent) => {
    const device = readDevice(sent);
    return device ? { ...device, desc: device.roomName } : [];
  });
}

async function thousandRows() {
  const devices = await homeDevices();
  return Array.from({ length: 1000 }, (_, index) => {
    const device = devices[index % devices.length];
    return { ...device, uuid: `copy-${index}`, name: `${device?.name} ${index + 1}` };
  });
}

/** Refuses the first of the chosen. */
function refuse(_: PickRow[], ids: string[]) {
  const tags = { homeKitSubmittedItemIds: ids, homeKitFailedItemTags: { [ids[0] ?? '']: 'Same name' } };
  return Promise.reject(Object.assign(new Error('Not all were taken'), tags));
}

const lists: Record<string, PickOptions> = {
  Devices: { fetchAllData: homeDevices, showFilter: true, showAllSelect: true },
  'One device': { fetchAllData: homeDevices, singleSelect: true },
  'A save that fails': { fetchAllData: homeDevices, save: refuse },
  'A save over the network': { fetchAllData: homeDevices, save: () => ServiceApi.getMainPage() },
  '1,000 rows': { fetchAllData: thousandRows, showFilter: true, showAllSelect: true },
};

function Records() {
  const [chosen, setChosen] = useState<Record<string, PickRow[]>>({});
  async function open(name: string, options: PickOptions) {
    const choice = await selectRecords({ ...options, selectedValue: chosen[name]?.map(({ uuid }) => uuid) });
    if (choice) setChosen({ ...chosen, [name]: choice.rows });
  }
  return (
    <Sample name="selectRecords">
      <Card>
        {Object.entries(lists).map(([name, options]) => (
          <ListSettingItem
            key={name}
            title={name}
            value={chosen[name]?.map((row) => row.name).join(', ')}
            onPress={() => open(name, options)}
          />
        ))}
      </Card>
    </Sample>
  );
}

function Places() {
  const [place, setPlace] = useState<Place>({});
  const [turnedTo, setTurnedTo] = useState<PickedRoom>();
  const { selectedLayer: floor, selectedRoom: room } = place;
  async function open(canNull: boolean) {
    setPlace((await selectFloorAndRoom({ canNull, defaultValue: { selectedLayer: floor?.uuid, selectedRoom: room?.uuid } })) ?? place);
  }
  return (
    <Sample name="selectFloorAndRoom">
      <Card>
        <ListSettingItem title="Place" value={floor && `${floor.name}, ${room?.name ?? 'no room'}`} onPress={() => open(false)} />
        <ListSettingItem title="Room optional" onPress={() => open(true)} />
        <ListSettingItem
          title="selectRoom"
          value={turnedTo?.structName}
          onPress={async () => setTurnedTo((await selectRoom(turnedTo?.structId)) ?? turnedTo)}
        />
      </Card>
    </Sample>
  );
}

async function lampTimers() {
  const lamp = (await homeDevices()).find(({ categoryId }) => categoryId === CategoryEnum.light);
  return lamp && { lamp, ...(await ServiceApi.getDeviceTimeList({ deviceId: lamp.uuid })) };
}

function Timers() {
  const t = useText();
  const { data, reload } = useLoad(lampTimers);
  if (!data) return null;
  function open(item: DeviceTimer) {
    const on = item.funVal === 'true';
    void pushAndWait('TimeQuantumTiming', { title: actionText(t, data?.lamp, on), on, item }).then(() => reload());
  }
  return (
    <Sample name="TimeQuantumTiming">
      <Card>
        {data.timeList?.map((timer) => (
          <ListSettingItem key={timer.uuid} title={endText(t, readEnds(timer)[0])} onPress={() => open(timer)} />
        ))}
        <ListSettingItem title="New timer" value={data.lamp.name} onPress={() => open(newTimer(data.lamp.uuid, true))} />
      </Card>
    </Sample>
  );
}

const lamp = { uuid: 'lamp', name: 'Desk lamp', desc: 'Study', iconIndex: 'list_block_light' };

function Rows() {
  const [ticked, setTicked] = useState(false);
  const shared = { type: RowKind.device, ticked, onPress: () => setTicked(!ticked) };
  return (
    <Sample name="SelectListItem, JoinRow">
      <View>
        <SelectListItem {...shared} item={{ ...lamp, tagText: 'Same name', tagType: 'warning' }} />
        <SelectListItem {...shared} item={{ ...lamp, disabled: true }} ticked={false} />
        <SelectListItem {...shared} item={lamp}>
          <ActionSummary action={{ delayTime: 1500, funNoName: 'White', funShowType: 'temp2' }} />
        </SelectListItem>
        <JoinRow item={lamp} state={ticked ? 'in' : 'out'} label={ticked ? 'Leave' : 'Join'} onPress={shared.onPress} />
        <JoinRow item={lamp} state={ticked ? 'done' : 'working'} label="Joined" onPress={shared.onPress} />
      </View>
    </Sample>
  );
}
