import { useState } from 'react';
import { droppedQuestions } from '#/common/ask/show';

export function createOneAtATime() {
  let running: { since: number } | undefined;
  return (work: () => Promise<unknown>) => {
    // Work that awaits a question never ends if that was removed without an answer. It must not block the screen's keys for good.
    if (running?.since === droppedQuestions()) return;
    const own = (running = { since: droppedQuestions() });
    void work().finally(() => {
      if (running === own) running = undefined;
    });
  };
}

/** `onPress={() => alone(save)}`: while one piece of work is under way, no other begins. */
export function useOneAtATime() {
  const [alone] = useState(createOneAtATime);
  return alone;
}
