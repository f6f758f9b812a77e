type Question<Answer> = {
  /** Whether the opener takes the answer. If not, it tells the user why, and the screen stays with what was entered. */
  accepts?: (answer: Answer) => boolean | Promise<boolean>;
  settle: (answer: Answer | undefined) => void;
};

/** What stands between a screen and its opener, who waits for one answer. */
export function createPendingAnswer<Answer>({ accepts = () => true, settle }: Question<Answer>) {
  let isOffered = false;
  let hasLeft = false;
  return {
    /** Gives whether the answer was taken. `close` comes first, so that the opener goes on without the screen above it. */
    async offer(answer: Answer, close: () => void) {
      if (isOffered) return false;
      isOffered = true;
      let isTaken = false;
      try {
        isTaken = await accepts(answer);
        if (isTaken && !hasLeft) close();
      } finally {
        isOffered = isTaken;
        if (isTaken || hasLeft) settle(isTaken ? answer : undefined);
      }
      return isTaken;
    },
    /** The screen is gone. An answer that is still being decided on counts, because the opener may be saving it. */
    leave() {
      hasLeft = true;
      if (!isOffered) settle(undefined);
    },
  };
}
