import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

export const openSortScreen = () => goTo('DragSortableScreen', { dataType: 'home' });

const onNotLoaded = () => toast(textNow('loadFailed'));

export const openImport = () => import('./setup/setUp').then(({ importDefaultFavourites }) => importDefaultFavourites(), onNotLoaded);

export const openAdding = () => import('./shared/addFavourites').then(({ addFavourites }) => addFavourites(), onNotLoaded);
