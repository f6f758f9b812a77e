// What the menu and the quick buttons of a category's card do. Requests show their own failures.
import type { View } from 'react-native';
import { systemAlert } from '#/common/overlay/confirm';
import { menu } from '#/common/overlay/menu';
import { toast } from '#/common/overlay/toast';
import { isEditRefused } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getCategoryByCid } from '#/device/categories';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { CategoryRecord } from '#/service/records';

export const bgIndexOf = ({ uuid, bgIndex }: CategoryRecord) => bgIndex || getCategoryByCid(uuid)?.bgIndex;

export function showCategoryMenu(button: View, category: CategoryRecord) {
  const { uuid: categoryId, fav, bgUrl } = category;

  // Everybody at home sees the categories in the same order.
  async function pin() {
    if (isEditRefused()) return;
    await ServiceApi.topCategory({ categoryId });
    toast(textNow('pinned_to_top'));
  }
  const openBackground = async () => goTo('CategoryBackground', { categoryId, bgIndex: bgIndexOf(category), bgUrl });
  async function flipFavourite() {
    await (fav ? ServiceApi.unFavCategory : ServiceApi.favCategory)({ ids: [categoryId] });
    toast(textNow(fav ? 'removed_from_favorites' : 'added_to_favorites'));
  }

  const options = [
    { label: textNow('topping'), value: pin },
    { label: textNow('background_setting'), value: openBackground },
    { label: textNow(fav ? 'remove_common' : 'set_common'), value: flipFavourite },
  ];
  void menu(button, options, (act) => act());
}

export async function runQuickButton({ btnId, btnName, btnParams }: NonNullable<CategoryRecord['lstBtn']>[number]) {
  if (!(await systemAlert({ title: btnName, content: `${textNow('是否执行')}?`, okText: textNow('ok1') }))) return;
  await ServiceApi.triggerCategoryBtn({ btnId, body: btnParams }).then(
    () => toast(textNow('operation_success')),
    () => {},
  );
}
