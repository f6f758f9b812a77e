import { SettingCard } from '#/common/list/SettingList';
import { NotLoaded } from '#/common/page/NotLoaded';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { FormPage } from '../FormPage';
import { askName } from '../names';
import { useManagedHomeId } from '../requests';
import { PropertyChips } from './PropertyChips';
import { useStructEditor } from './useStructEditor';

export default function AddFloorScreen({ params }: { params: ParamsOf<'AddFloorScreen'> }) {
  const t = useText();
  const homeId = useManagedHomeId(params);
  const { floorId } = params;
  const { loaded, draft, change, save } = useStructEditor({
    homeId,
    structId: floorId,
    loadList: (options) => ServiceApi.getLayerManageList({ homeId }, options),
  });
  const title = params.title || t(floorId ? 'edit_floors' : 'add_floors');
  useHeader({ title });
  if (!draft) return <NotLoaded {...loaded} />;

  const { structName = '', structPropertyId = '' } = draft;
  const finish = () =>
    save((floor, options) => {
      const { structId = '', structName = '', structPropertyId = '', iconIndex = '', bgIndex = '' } = floor;
      return ServiceApi.addOrUpdateLayer({ structName, homeId, structId, structPropertyId, iconIndex, bgIndex }, options);
    });
  const rename = () => askName('floor', structName, (name) => change({ structName: name }));
  return (
    <FormPage onOk={finish}>
      <SettingCard rows={[{ title: t('楼层名称'), value: structName || t('please_select'), onPress: rename }]} />
      <PropertyChips
        kind="floor"
        label={title}
        chosenId={structPropertyId}
        onChoose={({ id, name }) => change({ structPropertyId: id, structName: floorId ? structName : name })}
      />
    </FormPage>
  );
}
