import { toast } from '#/common/overlay/toast';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { unitCards } from '../grid/cards';
import { UnitEditor } from '../order/UnitEditor';
import { useSaveOrder } from '../order/useSaveOrder';
import { useEditedList } from '../order/useEditedList';
import { refOf } from '../units';
import { useDefaultFavourites } from './useDefaultFavourites';

/** Orders and removes the home's default favourites. Every change is saved when it is made. */
export default function HomePageDeviceConfigEditScreen() {
  const t = useText();
  const { units, waiting } = useDefaultFavourites();
  const saveOrder = useSaveOrder('defaultFavourites');

  function toastResult(isSaved: boolean) {
    if (isSaved) toast(t('save_success'), 'center');
    return isSaved;
  }

  const list = useEditedList(units, unitCards, (next) =>
    saveOrder(() => ServiceApi.sortHomeFavConfig({ body: next.map(refOf) })).then(toastResult),
  );
  const ticked = list.tickedInList;

  async function moveToTop() {
    if (await list.moveTickedToTop()) list.untick(ticked);
  }

  async function remove() {
    if (toastResult(await isAccepted(ServiceApi.unHomeFavConfig({ body: ticked.map(refOf) })))) list.remove(ticked);
  }

  return (
    <UnitEditor
      list={list}
      waiting={waiting}
      title={t('home_default_config')}
      doneText={t('ok')}
      actions={[
        { label: t('topping'), glyph: 'common_totop', run: moveToTop },
        { label: t('delete'), glyph: 'common_delete', run: remove },
      ]}
    />
  );
}
