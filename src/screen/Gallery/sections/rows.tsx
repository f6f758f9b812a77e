import { useState } from 'react';
import { DeleteRow } from '#/common/button/DeleteRow';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SliderCell } from '#/common/list/cells/SliderCell';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingList } from '#/common/list/SettingList';
import { SwipeRow } from '#/common/list/SwipeRow';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { askScreen } from '#/navigation/askScreen';
import { Sample } from '../Sample';

export default function Rows() {
  const [name, setName] = useState('Floor lamp');
  const [common, setCommon] = useState(true);
  const [night, setNight] = useState(true);
  const [level, setLevel] = useState(10);
  const [address, setAddress] = useState('');
  const [members, setMembers] = useState(['Nora', 'Jonas']);

  function isFree(text: string) {
    if (text === 'Kitchen') toast('That name is taken', 'center');
    return text !== 'Kitchen';
  }
  async function rename() {
    const text = await askScreen('ModifyParamScreen', { title: 'Name', value: name }, { accepts: isFree });
    if (text !== undefined) setName(text);
  }
  const askFirst = async (on: boolean) => {
    if (on || (await confirm({ title: 'No light at night?' }))) setNight(on);
  };
  const member = (who: string) => (
    <SwipeRow
      key={who}
      name={who}
      right={[
        { text: 'Edit', type: 'primary', onPress: () => toast(`Edit ${who}`) },
        { text: 'Remove', type: 'delete', onPress: () => setMembers(members.filter((each) => each !== who)) },
      ]}
    >
      <ListSettingItem title={who} value="Member" onPress={() => toast(`Open ${who}`)} />
    </SwipeRow>
  );

  return (
    <Sample name="SettingList">
      <SettingList
        groups={[
          {
            rows: [
              { title: 'Name', value: name, onPress: () => void rename() },
              { title: 'Room', value: 'Living room', onHelp: () => toast('Where it stands'), onPress: () => toast('Room') },
              { title: 'Show in Common', toggle: { value: common, onChange: setCommon } },
            ],
          },
          {
            title: 'Night light',
            rows: [
              { title: 'Soft light at night', explain: 'Comes on when someone passes.', toggle: { value: night, onChange: askFirst } },
              night ? (
                <SliderCell
                  inCard
                  title="Brightness"
                  unit="%"
                  value={level}
                  range={{ min: 0, max: 100, step: 5 }}
                  onPreview={setLevel}
                  onSend={setLevel}
                />
              ) : null,
            ],
          },
          {
            title: 'Remote',
            rows: [
              { title: 'Update', value: 'Version 2.4', badge: true, onPress: () => toast('Update') },
              { title: 'Learn a key', value: 'Not connected', disabled: true, onPress: () => toast('Learn') },
              <LabeledInput key="address" label="Address" placeholder="192.168.1.20" value={address} onChangeText={setAddress} />,
            ],
          },
          { title: 'SwipeRow', note: 'A settings page is a SettingList of ListSettingItem rows.', rows: members.map(member) },
        ]}
      >
        <DeleteRow label="Delete" onPress={() => toast('Delete')} />
      </SettingList>
    </Sample>
  );
}
