import { confirm } from '#/common/overlay/confirm';
import { getLastMainPage } from '#/core/home/mainPage';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { isHomeless } from './NoHome';

/** Opens what only makes sense in a home. A new account is offered to create one instead. */
export async function openInHome(open: () => unknown) {
  if (!isHomeless(getLastMainPage())) return open();
  const question = { title: textNow('no_home'), content: textNow('no_home_tip'), okText: textNow('combined_create_family') };
  if (await confirm(question)) goTo('AddHomeScreen');
}
