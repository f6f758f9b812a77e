import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useCreation } from '#/core/loading/useCreation';
import { useForm } from '#/core/loading/useForm';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import type { ShareInfo } from '#/service/auth';
import type { HomeListEntry } from '#/service/home';
import { isContact } from '../contact';
import { Chosen } from './Chosen';
import { categoriesSummary, hasAnyCategory, hasAnyRoom, roomsSummary, SHARE_KEYS, tickChangedFloors, withoutDeleted } from './form';
import { HomeDialog } from './HomeDialog';
import { periodOf, savedPeriod } from './period';
import { periodRows } from './periodRows';
import { ShareDialog } from './ShareDialog';
import { CategoryTicks, RoomTicks } from './Ticks';

const parts = {
  rooms: { title: 'room_selection', summary: roomsSummary, Ticks: RoomTicks },
  categories: { title: 'category_selection', summary: categoriesSummary, Ticks: CategoryTicks },
} as const;
type Part = (typeof parts)[keyof typeof parts];

const shareName = (homeId: string, guest = '') => `${homeId} ${guest}`;

export default function AuthSaveScreen() {
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [tel, setTel] = useState('');
  const [period, setPeriod] = useState(() => periodOf({}, Date.now()));
  const [authLevel, setAuthLevel] = useState(true);
  const [dialog, setDialog] = useState<'homes' | Part>();
  const close = () => setDialog(undefined);

  const homes = useLoad(() => ServiceApi.getAdminHomeManageList());
  // Each confirmation is a new query, so the form of an earlier one is never shown or sent.
  const [{ home, confirmations }, setChoice] = useState<{ home?: HomeListEntry; confirmations: number }>({ confirmations: 0 });
  const load = async ({ silent }: LoadOptions): Promise<ShareInfo> =>
    home ? ServiceApi.getShareInfoForm({ id: '', homeId: home.homeId }, { silent, loading: !silent }) : {};
  const loaded = useForm(load, [confirmations], { keys: SHARE_KEYS, retries: true });
  const offered = loaded.data ?? {};
  const chosen = withoutDeleted(loaded.form ?? {}, offered);
  // Another phone may have added a room to a floor that was ticked here.
  const form = tickChangedFloors(chosen, offered, chosen);
  useUnsavedDraft({ tel, period, authLevel, home });

  const create = useCreation(async (options) => {
    const { lst = [] } = await ServiceApi.getShareManageList({}, options);
    // Only a share's own form says for whom it is.
    const nameOf = async (homeId: string, id: string) =>
      shareName(homeId, (await ServiceApi.getShareInfoForm({ id, homeId }, options)).tel);
    return lst.flatMap(({ homeId, lst: given = [] }) => given.map(({ uuid: id }) => ({ id, name: async () => nameOf(homeId, id) })));
  });

  function openHomes() {
    if (homes.failed) homes.reload();
    setDialog('homes');
  }

  function chooseHome(chosen: HomeListEntry) {
    setChoice({ home: chosen, confirmations: confirmations + 1 });
    close();
  }

  function openPart(part: Part) {
    if (!home) return toast(`${t('select_family_first')}！`, 'center');
    if (loaded.failed) loaded.reload();
    setDialog(part);
  }

  async function invite() {
    if (!isContact(tel)) return toast(t('please_enter_vaild_phone_number'), 'center');
    if (!home) return toast(t('combined_please_select_family'));
    if (loaded.failed && !loaded.data) return loaded.reload();
    if (!hasAnyRoom(form)) return toast(`${t('please_select_room')}！`);
    if (!hasAnyCategory(form)) return toast(t('combined_please_select_category'));
    const body = { ...form, ...savedPeriod(period), tel, authLevel };
    const isInvited = await create({ name: shareName(home.homeId, tel), ...body }, async (options) =>
      ServiceApi.addOrUpdateShareInfo({ body }, options),
    );
    if (isInvited) leave();
  }

  const choiceRow = (title: TextKey, value: string | undefined, onPress: () => void) => ({
    title: t(title),
    arrow: false,
    onPress,
    children: <Chosen value={value} />,
  });

  const contact = (
    <LabeledInput
      label={t('phone_number')}
      placeholder={t('please_enter_phone_number')}
      inputMode="email"
      verbatim
      value={tel}
      onChangeText={setTel}
    />
  );
  return (
    <>
      <SettingList
        groups={[
          { rows: [contact, ...periodRows(period, t, (part) => setPeriod((before) => ({ ...before, ...part })))] },
          {
            rows: [
              choiceRow('family_selection', home?.homeName, openHomes),
              ...Object.values(parts).map((part) => choiceRow(part.title, part.summary(form, t), () => openPart(part))),
            ],
          },
          { rows: [{ title: t('set_administrator'), toggle: { value: authLevel, onChange: setAuthLevel } }] },
        ]}
      >
        <Button label={t('invite')} onPress={() => oneAtATime(invite)} />
      </SettingList>
      {dialog === 'homes' ? <HomeDialog homes={homes.data?.lst ?? []} chosen={home} onChoose={chooseHome} onClose={close} /> : null}
      {dialog && dialog !== 'homes' ? (
        <ShareDialog title={t(dialog.title)} height="85%" buttons={[{ label: t('ok'), onPress: close }]} onClose={close}>
          {loaded.form ? (
            <dialog.Ticks form={form} onChange={(next) => loaded.change(() => next)} />
          ) : (
            <NotLoaded loading={!loaded.failed} reload={loaded.reload} />
          )}
        </ShareDialog>
      ) : null}
    </>
  );
}
