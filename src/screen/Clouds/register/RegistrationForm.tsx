import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { DeleteRow } from '#/common/button/DeleteRow';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ClearableInput } from '#/common/input/ClearableInput';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingList, type SettingRow } from '#/common/list/SettingList';
import { systemAlert } from '#/common/overlay/confirm';
import { pickPositions } from '#/common/overlay/pickPositions';
import { isAccepted } from '#/core/request/accepted';
import { useText, type TextKey } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { selectRoom } from '#/screen/Pick/selectRoom';
import type { CloudDeviceRegForm } from '#/service/cloud';
import { makeStyles } from '#/theme/theme';
import { deletionQuestion } from '../questions';

export type Registration = { name: string; structId: string; appDeviceTypeId: string; authCode: string };

type Props = {
  initial: Partial<CloudDeviceRegForm>;
  saveText?: TextKey;
  /** Each has a button while it is given. The screen closes when one succeeds. */
  onSave?: (registration: Registration) => Promise<unknown>;
  onDelete?: () => Promise<unknown>;
};

/** The name and room of an outside device, and its type and code where the cloud asks for them. The service does all the checking. */
export function RegistrationForm({ initial, saveText = 'add_device', onSave, onDelete }: Props) {
  const styles = useStyles();
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [form, setForm] = useState(initial);
  const [authCode, setAuthCode] = useState('');
  useUnsavedDraft({ ...form, authCode });
  const edit = (part: Partial<CloudDeviceRegForm>) => setForm((last) => ({ ...last, ...part }));
  const { name = '', structId = '', structName, appDeviceTypeId = '', appDeviceTypeName } = form;
  const types = Object.entries(form.changeAppDeviceTypeMap ?? {});

  async function pickType() {
    const names = types.map(([, typeName]) => typeName);
    const byId = types.findIndex(([id]) => id === appDeviceTypeId);
    const [position] =
      (await pickPositions(t('combined_select_type'), [byId < 0 ? names.indexOf(appDeviceTypeName ?? '') : byId], [names])) ?? [];
    const picked = types[position ?? -1];
    if (picked) edit({ appDeviceTypeId: picked[0], appDeviceTypeName: picked[1] });
  }

  async function save() {
    if (onSave && (await isAccepted(onSave({ name, structId, appDeviceTypeId, authCode })))) leave();
  }

  async function remove() {
    if (!(await systemAlert(deletionQuestion('combined_confirm_deleting_this_device')))) return;
    if (onDelete && (await isAccepted(onDelete()))) leave();
  }

  const rows: SettingRow[] = [
    <LabeledInput
      key="name"
      label={t('device_name')}
      placeholder={t('enter_device_name')}
      value={name}
      onChangeText={(text) => edit({ name: text })}
    />,
    { title: t('room_from'), value: structName || t('select_room'), arrow: 'down', onPress: () => void selectRoom(structId, edit) },
    types.length > 0 && {
      title: t('combined_select_type'),
      value: appDeviceTypeName || t('combined_select_type'),
      arrow: 'down',
      onPress: () => void pickType(),
    },
  ];
  // The label stands above the field, because label and hint don't fit in one row.
  const codeField = (
    <ClearableInput
      key="code"
      verbatim
      aria-label={t('auth_code')}
      placeholder={t('enter_auth_code')}
      value={authCode}
      boxStyle={styles.codeRow}
      style={styles.code}
      onChangeText={setAuthCode}
    />
  );
  return (
    <SettingList groups={form.needAuthCode4Add ? [{ rows }, { title: t('auth_code'), rows: [codeField] }] : [{ rows }]}>
      {onSave ? <Button label={t(saveText)} onPress={() => oneAtATime(save)} /> : null}
      {onDelete ? <DeleteRow label={t('combined_delete_device')} onPress={() => oneAtATime(remove)} /> : null}
    </SettingList>
  );
}

const useStyles = makeStyles((_theme, size) => ({
  codeRow: { minHeight: size(100), paddingRight: size(30) },
  code: { fontSize: size(30) },
}));
