export type Sound = {
  /** Rejects if the system refuses. */
  play: (onEnd: () => void) => Promise<void>;
  pause: () => void;
  /** In seconds. The duration is 0 while it is unknown. */
  progress: () => { position: number; duration: number };
  release: () => void;
};

/** Rejects if the address can't be played. Undefined where there is no sound player, which so far holds for the phones. */
export const loadSound = async (_url: string): Promise<Sound | undefined> => undefined;
