import { confirm } from '#/common/overlay/confirm';
import { setHomeId } from '#/core/account/session';
import { useText } from '#/locales/text';
import { useAnswer, useIsAsked } from '#/navigation/askScreen';
import { leaveAll } from '#/navigation/leaveAll';
import type { HomeListEntry } from '#/service/home';
import { HomeList, useHomes } from './HomeList';

export default function HomeListSelectScreen() {
  const t = useText();
  const isAsked = useIsAsked();
  const answer = useAnswer<'HomeListSelectScreen'>();
  const homes = useHomes();

  async function enter({ homeId, homeName }: HomeListEntry) {
    if (!(await confirm({ title: t('提示'), content: t('switch_to_home', { value1: homeName }) }))) return;
    await answer(homeId);
    if (isAsked) return;
    leaveAll();
    setHomeId(homeId);
  }

  return <HomeList homes={homes} onEnter={(home) => void enter(home)} />;
}
