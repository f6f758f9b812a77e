import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useForm } from '#/core/loading/useForm';
import { isAccepted } from '#/core/request/accepted';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import type { RotateBindForm } from '#/service/panel.types';
import { headingRow } from '../kit/rows';

const noChoice = { actionFunName: '', actionFunNos: '' };

const withChoice = (form: RotateBindForm, uuid: string, line: number, choice: typeof noChoice): RotateBindForm => ({
  ...form,
  list: form.list?.map((device) =>
    device.uuid === uuid
      ? { ...device, funList: device.funList?.map((fun, index) => (index === line ? { ...fun, ...choice } : fun)) }
      : device,
  ),
});

/** Which function of each bound device a knob's ways of turning drive. */
export default function RotateBindScreen({ params: { deviceId } }: { params: ParamsOf<'RotateBindScreen'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const load = () => ServiceApi.getRotateBindDeviceList({ deviceId });
  const { form, loading, reload, change, newest, isEdited } = useForm(load, [deviceId], { keys: ['uuid', 'rotateFunNo'] });
  useUnsavedChanges(isEdited);

  const send = async () => ServiceApi.saveRotateBindDevices({ body: await newest() });

  async function save() {
    // A save replaces the whole form, so one that came without its devices is never sent back.
    if (!form?.list || !(await isAccepted(withLoading(true, send)))) return;
    leave();
  }
  useHeader({ onRight: () => oneAtATime(save) });

  async function pick(uuid: string, line: number, title: string, isChosen: boolean) {
    const choices = Object.entries(form?.mapRotateSel ?? {});
    const options = choices.map(([actionFunName, actionFunNos]) => ({ label: actionFunName, value: { actionFunName, actionFunNos } }));
    const choice = await choose(title, isChosen ? [...options, { label: t('unbind'), value: noChoice, danger: true }] : options);
    if (choice) change((current) => withChoice(current, uuid, line, choice));
  }

  if (!form) return <NotLoaded loading={loading} reload={reload} />;
  if (!form.list?.length) return <CommonEmptyView type="device" title={t('no_device')} />;
  return (
    <SettingList
      groups={form.list.map(({ uuid, name = '', funList = [] }) => ({
        rows: [
          headingRow(name),
          ...funList.map(({ rotateFunName = '', actionFunName, actionFunNos }, line) => ({
            title: rotateFunName,
            value: actionFunName || t('please_select'),
            onPress: () => void pick(uuid, line, rotateFunName, !!(actionFunName || actionFunNos)),
          })),
        ],
      }))}
    />
  );
}
