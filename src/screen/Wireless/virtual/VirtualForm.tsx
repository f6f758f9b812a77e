import type { ReactElement } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingList, type SettingGroup } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkValMapEmpty } from '#/core/format/check';
import { useCreation } from '#/core/loading/useCreation';
import { useForm } from '#/core/loading/useForm';
import { failure, isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText, type TextKey } from '#/locales/text';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import { selectFloorAndRoom } from '#/screen/Pick/selectFloorAndRoom';
import { selectRoom } from '#/screen/Pick/selectRoom';
import type { VirtualNamed } from '#/service/shapes';

export type Change<Form> = (change: Partial<Form>) => void;

/** One kind of virtual device. */
export type VirtualKind<Form extends VirtualNamed> = {
  title: TextKey;
  typeId: string;
  /** Rejects when the service fails: a form that has not loaded can't be saved over what the device has. */
  load: (deviceId: string) => Promise<Form | undefined>;
  groups: (form: Form, change: Change<Form>) => (SettingGroup | ReactElement)[];
  /** What is still missing, beside name and room. */
  missing?: (form: Form) => TextKey | false | undefined;
  save: (form: Form, options?: CallOptions) => Promise<unknown>;
  /** Its save button stands below the cards, and not in the header. */
  savesBelow?: boolean;
};

type Props<Form extends VirtualNamed> = { kind: VirtualKind<Form>; deviceId?: string; title?: string };

async function askRoom({ structId }: VirtualNamed, inSheet: boolean | undefined) {
  if (!inSheet) return selectRoom(structId);
  const place = await selectFloorAndRoom({ defaultValue: { selectedRoom: structId } });
  const { selectedLayer: floor, selectedRoom: room } = place ?? {};
  return room && { structId: room.uuid, structName: `${floor?.name ?? ''}-${room.name}` };
}

/** The service may leave out the id of the device, and would then make a second one of what is saved. */
async function loadForm<Form extends VirtualNamed>(kind: VirtualKind<Form>, deviceId: string) {
  const form = await kind.load(deviceId);
  // Over an empty form, a save would take away what the device has.
  if (deviceId && checkValMapEmpty(form)) throw failure(textNow('loadFailed'));
  return form && { ...form, deviceId: form.deviceId || deviceId || undefined };
}

/** Makes a virtual device, or changes one: its name, its room, and what its kind needs. */
export function VirtualForm<Form extends VirtualNamed>({ kind, deviceId = '', title }: Props<Form>) {
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const { form, loading, reload, newest, isEdited, ...source } = useForm(() => loadForm(kind, deviceId), [deviceId], {
    keys: ['uuid', 'mode', 'fun'],
  });
  const create = useCreation(async (options) => {
    const devices = await ServiceApi.getVirtualDeviceList({ typeId: kind.typeId }, options);
    return devices.map(({ uuid, name }) => ({ id: uuid, name }));
  });
  const change: Change<Form> = (part) => source.change((last) => last && { ...last, ...part });

  useUnsavedChanges(isEdited);

  async function save() {
    if (!form) return toast(t('loadFailed'));
    const missing =
      (!form.deviceName?.trim() && 'enter_device_name') || (!form.structId && 'combined_please_select_room') || kind.missing?.(form);
    if (missing) return toast(t(missing));
    const isSaved = deviceId
      ? isAccepted(newest().then((record) => kind.save(record ?? form)))
      : create({ ...form, name: form.deviceName ?? '' }, async (options) => kind.save(form, options));
    if (!(await isSaved)) return undefined;
    if (kind.savesBelow) toast(t('save_success'));
    leave();
  }
  useHeader({ title: title || t(kind.title), onRight: kind.savesBelow ? undefined : () => oneAtATime(save) });

  if (!form) return <NotLoaded loading={loading} reload={reload} />;
  const named: Partial<VirtualNamed> = form;
  const setNamed = change as Change<VirtualNamed>;
  const pickRoom = async () => {
    const room = await askRoom(named, kind.savesBelow);
    // The picker words the same room otherwise than the service, which is no change.
    if (room && (room.structId !== named.structId || !named.structName)) setNamed(room);
  };
  return (
    <SettingList
      groups={[
        {
          rows: [
            <LabeledInput
              key="name"
              label={t('device_name')}
              placeholder={t('enter_device_name')}
              value={named.deviceName ?? ''}
              style={{ textAlign: 'right' }}
              onChangeText={(deviceName) => setNamed({ deviceName })}
            />,
            { title: t('room_ownership'), value: named.structName || t('select_room'), onPress: () => void pickRoom() },
          ],
        },
        ...kind.groups(form, change),
      ]}
    >
      {kind.savesBelow ? <Button label={t('save')} onPress={() => oneAtATime(save)} /> : null}
    </SettingList>
  );
}

/** Shows a toast when a request fails, for a load whose operation doesn't do that itself. */
export const toastingFailure = <T,>(request: Promise<T>) =>
  request.catch((reason: unknown) => {
    toast((reason instanceof Error && reason.message) || textNow('loadFailed'));
    throw reason;
  });
