import { confirm } from '#/common/ask/confirm';
import { setHomeId } from '#/core/account/session';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import type { HomeListEntry } from '#/service/home';
import { HomeList, useHomes } from './HomeList';

export default function HomeListSelectScreen({ params: { selectHomeFromPage } }: { params: ParamsOf<'HomeListSelectScreen'> }) {
  const t = useText();
  const leave = useLeave();
  const homes = useHomes();

  async function enter({ homeId, homeName }: HomeListEntry) {
    if (!(await confirm({ title: t('提示'), content: t('switch_to_home', { value1: homeName }) }))) return;
    leave();
    // A link or a reload brings no callback.
    (typeof selectHomeFromPage === 'function' ? selectHomeFromPage : setHomeId)(homeId);
  }

  return <HomeList homes={homes} onEnter={(home) => void enter(home)} />;
}
