import { addSpaceWithEnglish } from '#/locales/language';
import type { TextKey } from '#/locales/text';
import { closeWindow } from './closeWindow';
import { goBack, openRoute } from './goTo';
import type { HeaderRow, Params, RightButton, TitleRule } from './row';
import type { OwnHeader } from './useHeader';

type Translate = (key: TextKey) => string;

function titleOf(rule: TitleRule, params: Params | undefined, t: Translate) {
  const given = typeof params?.title === 'string' ? params.title : undefined;
  switch (rule[0]) {
    case 'fixed':
      return t(rule[1]);
    case 'present':
      return given ?? t(rule[1]);
    case 'nonEmpty':
      return given || t(rule[1]);
    case 'only':
      return given ?? '';
    case 'byParam':
      return given || t(params?.[rule[1]] ? rule[2] : rule[3]);
    case 'joined':
      return given || `${t(rule[1])}-${t(rule[2])}`;
    case 'spaced':
      return addSpaceWithEnglish(t(rule[1]));
    case 'untranslated':
      return rule[1];
  }
}

const forwarded = ({ forwards = [] }: RightButton, params: Params) =>
  forwards === 'all' ? { ...params } : Object.fromEntries(forwards.map((key) => [key, params[key]]));

/** What a route's header shows and does, out of its row, its opener's parameters and what its screen says. Nothing for a route without a header. */
export function headerOptions(row: HeaderRow, params: Params | undefined, own: OwnHeader, t: Translate) {
  if (!row.title) return undefined;
  const said: Params = { ...params, ...own };

  function press(button: RightButton) {
    if (button.opens) openRoute(button.opens, forwarded(button, params ?? {}));
    else if (button.closes) closeWindow(button.closes);
    else own.onRight?.();
  }

  const { left } = row;
  return {
    title: own.title ?? titleOf(row.title, params, t),
    left: { text: left?.text, press: () => (left ? closeWindow(left.closes) : goBack()) },
    right: (row.right ?? []).filter(({ when }) => !when || said[when]).map((button) => ({ ...button, press: () => press(button) })),
  };
}
