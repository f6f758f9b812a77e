import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { pushWithCallback } from './goTo';
import { createPendingAnswer } from './pendingAnswer';
import type { AnswerOf, AnsweringRoute, CallbacksOf, ParamsOf } from './routeTypes';
import { useLeave } from './useLeave';

type Accepts<Name extends AnsweringRoute> = {
  /** Decides before the screen closes. False leaves it open with what was entered; whoever refuses tells the user why. */
  accepts?: (answer: AnswerOf<Name>) => boolean | Promise<boolean>;
};

type OpenerGiven<Name extends AnsweringRoute> =
  {} extends CallbacksOf<Name> ? [opener?: Accepts<Name> & CallbacksOf<Name>] : [opener: Accepts<Name> & CallbacksOf<Name>];

/** By the key of the open route, because functions have no place in its parameters. */
const asked = new Map<string, { question: ReturnType<typeof createPendingAnswer<never>>; callbacks: unknown }>();

/** Opens a screen for its answer: `const icon = await askScreen('SelectIcon', { imgId })`. Undefined if it was left without one. */
export function askScreen<Name extends AnsweringRoute>(name: Name, params: ParamsOf<Name>, ...[opener]: OpenerGiven<Name>) {
  return new Promise<AnswerOf<Name> | undefined>((settle) => {
    const question = createPendingAnswer<AnswerOf<Name>>({ accepts: opener?.accepts, settle });
    const key = pushWithCallback(name, params, () => {
      asked.delete(key!);
      question.leave();
    });
    if (key) asked.set(key, { question, callbacks: opener });
    else settle(undefined);
  });
}

/**
 * In a screen: `answer(icon)` gives its opener what it asked for, and closes this very screen. The promise says whether it was taken.
 * A screen that was opened on its own only closes.
 */
export function useAnswer<Name extends AnsweringRoute>() {
  const { key } = useRoute();
  const leave = useLeave();
  return async (answer: AnswerOf<Name>) => {
    const question = asked.get(key)?.question;
    if (question) return question.offer(answer as never, leave);
    leave();
    return true;
  };
}

export const isAsked = (routeKey: string) => asked.has(routeKey);

/** Whether this screen was opened for its answer, where it is of use on its own, too. */
export function useIsAsked() {
  const { key } = useRoute();
  return useState(() => isAsked(key))[0];
}

/** The functions that the opener gives this screen while it is open. */
export function useOpenerCallbacks<Name extends AnsweringRoute>() {
  const { key } = useRoute();
  const [callbacks] = useState(() => asked.get(key)?.callbacks);
  return callbacks as CallbacksOf<Name>;
}
