/** How devices answer. The operator sets it. */
export type Echo = {
  /** From a write to its effect. */
  delayMs: number;
  /** How many times faster than in life curtains travel, rooms warm up and scenes wait. */
  speed: number;
  /** What the next writes meet, one each: the device takes another value, or refuses with a message. */
  next: { deviceId?: string; value?: string; errorMsg?: string }[];
};

/** What is under way in the homes. */
export function makeActivity() {
  return {
    echo: { delayMs: 60, speed: 1, next: [] } as Echo,
    /** Writes on their way to their devices, oldest first. */
    writes: [] as (() => void)[],
    /** Devices that change with time, by id. */
    moving: new Map<string, { since: number; cancel: () => void; endless?: true }>(),
    /** How each write of properties went, by the command's id. */
    commands: new Map<string, number>(),
    /** What devices have answered to relayed requests, by home and request, until it is fetched. */
    relayed: new Map<string, string>(),
    /** For each running scene, what calls off its waiting steps. */
    running: new Map<string, Set<() => void>>(),
  };
}

/** Nothing will change unless somebody does something. */
export const atRest = ({ writes, moving, running }: ReturnType<typeof makeActivity>) =>
  writes.length + running.size === 0 && [...moving.values()].every(({ endless }) => endless);
