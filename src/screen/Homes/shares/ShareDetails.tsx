import { useState } from 'react';
import { View } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ListSettingItem, type Props as Row } from '#/common/list/ListSettingItem';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useForm } from '#/core/loading/useForm';
import { isAccepted } from '#/core/request/accepted';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { mayLeave, useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import type { ShareInfo } from '#/service/auth';
import { useTheme } from '#/theme/theme';
import { isEmail } from '../contact';
import { BLOCKING } from '../requests';
import { Fold } from './Fold';
import { categoriesSummary, hasAnyCategory, hasAnyRoom, roomsSummary, SHARE_KEYS, tickChangedFloors } from './form';
import { periodOf, savedPeriod, type Period } from './period';
import { periodRows } from './periodRows';
import { ShareDialog } from './ShareDialog';
import { CategoryTicks, RoomTicks } from './Ticks';

export type Sections = { rooms?: boolean; categories?: boolean };

type Shared = {
  /** Which sections are open. The list keeps it from one dialog to the next. */
  sections: Sections;
  onSections: (sections: Sections) => void;
};
type DialogProps = Shared & { onClose: () => void };

function useOpenedAt() {
  const [openedAt] = useState(Date.now);
  return openedAt;
}

function Details({
  form,
  period,
  sections,
  onSections,
  onChange,
}: Shared & { form: ShareInfo; period: Period; onChange?: (form: ShareInfo) => void }) {
  const t = useText();
  const rows: Row[] = [
    { title: t(isEmail(form.tel ?? '') ? 'email' : 'phone_number'), value: form.tel },
    ...periodRows(period, t, onChange && ((part) => onChange({ ...form, ...part }))),
  ];
  return (
    <>
      {rows.map((row, index) => (
        <ListSettingItem key={index} {...row} topLine={index > 0} />
      ))}
      <Fold
        topLine
        title={t('shared_rooms')}
        summary={roomsSummary(form, t)}
        open={!!sections.rooms}
        onToggle={() => onSections({ ...sections, rooms: !sections.rooms })}
      >
        <RoomTicks form={form} onChange={onChange} />
      </Fold>
      <Fold
        topLine
        title={t('shared_categories')}
        summary={categoriesSummary(form, t)}
        open={!!sections.categories}
        onToggle={() => onSections({ ...sections, categories: !sections.categories })}
      >
        <CategoryTicks form={form} onChange={onChange} />
      </Fold>
      {onChange ? (
        <ListSettingItem
          topLine
          title={t('administrator_or_not')}
          toggle={{ value: !!form.authLevel, onChange: (authLevel) => onChange({ ...form, authLevel }) }}
        />
      ) : null}
    </>
  );
}

/** A share that the user gave. After a refusal it stays open with the user's changes. */
export function GivenShareDialog({ id, homeId, onClose, ...shared }: DialogProps & { id: string; homeId: string }) {
  const t = useText();
  const { size } = useTheme();
  const oneAtATime = useOneAtATime();
  const openedAt = useOpenedAt();
  const { form, change, newest, isEdited, ...loaded } = useForm(() => ServiceApi.getShareInfoForm({ id, homeId }), [id, homeId], {
    keys: SHARE_KEYS,
  });

  useUnsavedChanges(isEdited);
  const close = async () => (await mayLeave(isEdited)) && onClose();

  async function send(edited: ShareInfo) {
    const share = tickChangedFloors(await newest(), loaded.data ?? edited, edited);
    await ServiceApi.addOrUpdateShareInfo({ body: { ...share, ...savedPeriod(periodOf(share, openedAt)) } });
  }

  async function save(edited: ShareInfo) {
    if (!hasAnyRoom(edited)) return toast(`${t('please_select_room')}！`);
    if (!hasAnyCategory(edited)) return toast(`${t('please_select_device')}！`);
    if (await isAccepted(withLoading(true, async () => send(edited)))) onClose();
  }

  const buttons = form ? [{ label: t('save'), onPress: () => oneAtATime(() => save(form)) }] : [];
  return (
    <ShareDialog title={t('share_details')} height="80%" buttons={buttons} onClose={() => void close()}>
      {form ? (
        <Details {...shared} form={form} period={periodOf(form, openedAt)} onChange={(next) => change(() => next)} />
      ) : (
        <View style={{ height: size(800), paddingRight: size(30) }}>
          <NotLoaded {...loaded} />
        </View>
      )}
    </ShareDialog>
  );
}

/** A share that the user received, to read and, while it is pending, to accept or refuse. */
export function ReceivedShareDialog({ form, isPending, onClose, ...shared }: DialogProps & { form: ShareInfo; isPending: boolean }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const openedAt = useOpenedAt();

  async function answer(operation: 'receiptShare' | 'refuseShare') {
    await isAccepted(ServiceApi[operation]({ shareId: form.uuid ?? '' }, BLOCKING));
    onClose();
  }

  const buttons = [
    { label: t('refuse'), onPress: () => oneAtATime(() => answer('refuseShare')) },
    { label: t('accept'), onPress: () => oneAtATime(() => answer('receiptShare')) },
  ];
  return (
    <ShareDialog title={t('accept_details')} height="80%" buttons={isPending ? buttons : []} onClose={onClose}>
      <Details {...shared} form={form} period={periodOf(form, openedAt)} />
    </ShareDialog>
  );
}
