import { toast } from '#/common/ask/toast';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

export const openSortScreen = () => goTo('DragSortableScreen', { dataType: 'home' });

export const openImport = () =>
  import('./setup/setUp').then(
    ({ importDefaultFavourites }) => importDefaultFavourites(),
    () => toast(textNow('loadFailed')),
  );
