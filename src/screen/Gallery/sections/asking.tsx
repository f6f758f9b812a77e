import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { PopupFooter } from '#/common/button/PopupFooter';
import { chipOf, ChipSection } from '#/common/input/ChipSection';
import { ChipSheet } from '#/common/input/ChipSheet';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { askNumber } from '#/common/overlay/askNumber';
import { askText } from '#/common/overlay/askText';
import { BottomModal } from '#/common/overlay/BottomModal';
import { choose } from '#/common/overlay/choose';
import { confirm, systemAlert } from '#/common/overlay/confirm';
import { chooseExplained, showHelp } from '#/common/overlay/explain';
import { Loading } from '#/common/overlay/Loading';
import { PermissionAudio, PermissionCamera } from '#/common/overlay/permission';
import { pickerShow } from '#/common/overlay/picker';
import { pickPhoto } from '#/common/overlay/pickPhoto';
import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { askTextInDialog } from '#/common/overlay/TextDialog';
import { toast } from '#/common/overlay/toast';
import { WheelPickerModal } from '#/common/overlay/WheelPickerModal';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

const upTo = (count: number) => Array.from({ length: count }, (_, index) => String(index).padStart(2, '0'));
const clock = [upTo(24), upTo(60)];
const options = (labels: string[]) => labels.map((label) => ({ label, value: label }));
const repeats = options(['Once', 'Every day', 'Weekly']);
const deleting = {
  title: 'Delete Floor lamp?',
  content: 'Its two timers go with it. Scenes that use it stay.',
  okText: 'Delete',
  danger: true,
};

const hiding = [
  { value: 0, title: 'Show everywhere', explain: 'The lamp stands in its room and in its category.' },
  { value: 1, title: 'Only in its room', explain: 'Lists and categories leave it out.' },
  { value: 2, title: 'Nowhere', explain: 'Scenes and timers still reach it.' },
];

const questions: Record<string, () => Promise<unknown>> = {
  confirm: () => confirm(deleting),
  systemAlert: () => systemAlert({ content: 'The gateway is restarting.', cancelText: 'I see', onlyOneButton: true }),
  choose: () => choose('Repeat', repeats),
  'choose, of many': () => choose('Channel', options(upTo(40)), { titled: true }),
  'confirm over choose': () => Promise.race([choose('Repeat', repeats), confirm(deleting)]),
  chooseExplained: () => chooseExplained({ name: 'Hide device', options: hiding, start: 0 }),
  showHelp: () => showHelp('Hiding a device', hiding),
  askText: () => askText({ title: 'Rename device', value: 'Floor lamp', required: true }),
  'askText, more lines': () => askText({ title: 'Announcement', moreLines: true }),
  askTextInDialog: () => askTextInDialog({ title: 'Scene name', value: 'Evening', accepts: (name) => name !== '' }),
  askNumber: () => askNumber({ title: 'Temperature', value: 20, min: 16, max: 30, step: 0.5, unit: '°C' }),
  pickerShow: () => pickerShow('Wake up', ['06', '25'], clock),
  'pickerShow, cascade': () =>
    pickerShow('Room', ['Ground floor', 'Kitchen'], [{ 'Ground floor': ['Hall', 'Kitchen'] }, { Upstairs: ['Bedroom', 'Study'] }]),
  pickPhoto: async () => {
    const photo = await pickPhoto({ maxSize: 300, quality: 0.8 });
    return photo && `${photo.fileName}, ${photo.base64.length} characters`;
  },
  'two permissions at once': () => Promise.all([PermissionCamera(), PermissionAudio()]),
  'show, as a dialog': () =>
    show<string>(
      (close) => (
        <Sheet name="Door password">
          <Password onCopy={close} />
        </Sheet>
      ),
      asDialog,
    ).answer,
  'show, under dialogs': () =>
    show<string>((close) => (
      <Sheet name="Preset" height={520}>
        <View style={{ flex: 1, justifyContent: 'space-evenly' }}>
          <Button kind="quiet" label="Rename" onPress={() => askText({ title: 'Preset name', required: true, closeOnBackdrop: true })} />
          <Button kind="quiet" label="Reset" onPress={() => confirm({ content: 'Reset this preset?', closeOnBackdrop: true })} />
          <Button label="Done" onPress={() => close('done')} />
        </View>
      </Sheet>
    )).answer,
  'show, ChipSheet': () => show<string>((close) => <Rooms onAnswer={close} />).answer,
  'confirm, with a child': () => confirm({ title: 'Door password', child: <Digits /> }),
};

function wait() {
  const loading = Loading.show();
  setTimeout(() => loading.close(), 1500);
}

const flags = ['BottomModal', 'BottomModal, whole screen', 'WheelPickerModal'] as const;

export default function Asking() {
  const [answers, setAnswers] = useState<Partial<Record<string, string>>>({});
  const [open, setOpen] = useState<(typeof flags)[number]>();
  const note = (title: string, answer: unknown) => setAnswers((before) => ({ ...before, [title]: JSON.stringify(answer) ?? 'no answer' }));
  const close = () => setOpen(undefined);
  const rows = <Title extends string>(titles: readonly Title[], press: (title: Title) => unknown) => (
    <Card>
      {titles.map((title, index) => (
        <ListSettingItem key={title} title={title} value={answers[title]} topLine={index > 0} onPress={() => press(title)} />
      ))}
    </Card>
  );
  return (
    <>
      <Sample name="Questions that promise their answer">
        {rows(Object.keys(questions), async (title) => note(title, await questions[title]!()))}
      </Sample>
      <Sample name="Opened by a flag">{rows(flags, setOpen)}</Sample>
      <Sample name="Telling">{rows(['toast', 'Loading'], (title) => (title === 'toast' ? toast('Name saved') : wait()))}</Sample>
      <BottomModal
        name="Door password"
        visible={open?.startsWith('BottomModal') ?? false}
        isAllScreen={open === 'BottomModal, whole screen'}
        onClose={close}
      >
        <Password onCopy={close} />
      </BottomModal>
      <WheelPickerModal
        titleText="Night light starts"
        visible={open === 'WheelPickerModal'}
        selectedData={clock}
        selectedValue={[22, 30]}
        isCascader={false}
        sign=":"
        onConfirmOk={(positions) => note('WheelPickerModal', positions)}
        close={close}
      />
    </>
  );
}

const rooms = ['Living room', 'Kitchen', 'Study', 'Bedroom', 'Bathroom', 'Terrace', 'Garage'];

function Rooms({ onAnswer }: { onAnswer: (room: string) => void }) {
  const [room, setRoom] = useState('Study');
  return (
    <ChipSheet name="Room" height={800} onReset={() => setRoom('Study')} onOK={() => onAnswer(room)}>
      <ChipSection single title="Room" options={rooms.map((name) => chipOf({ uuid: name, name }))} chosen={[room]} onPress={setRoom} />
    </ChipSheet>
  );
}

const Digits = () => <Text style={useStyles().digits}>482915</Text>;

const Password = ({ onCopy }: { onCopy: (password: string) => void }) => (
  <>
    <Digits />
    <PopupFooter okText="Copy" okPress={() => onCopy('482915')} />
  </>
);

const useStyles = makeStyles((theme, size) => ({
  digits: { margin: size(40), textAlign: 'center', fontSize: size(100), fontWeight: '300', color: theme.textDefault },
}));
