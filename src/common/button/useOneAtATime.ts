import { useState } from 'react';
import { unansweredCount } from '#/common/overlay/show';
import { getHomeId } from '#/core/account/session';

export function createOneAtATime() {
  let running: { since: string } | undefined;
  return (work: () => Promise<unknown>) => {
    // Work never ends if the question that it awaits was removed, or the home left. It must not block the screen's buttons for good.
    const since = `${unansweredCount()} ${getHomeId()}`;
    if (running?.since === since) return;
    const job = { since };
    running = job;
    void work().finally(() => {
      if (running === job) running = undefined;
    });
  };
}

/** `onPress={() => oneAtATime(save)}`: while one piece of work is under way, no other begins. */
export function useOneAtATime() {
  const [oneAtATime] = useState(createOneAtATime);
  return oneAtATime;
}
