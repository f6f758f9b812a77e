/** The commands that the app sends to a home, by their event names on the cloud channel. */
export type Commands = {
  changeDeviceFun: { deviceId: string; funNo: string; funVal: string; ts: number };
  triggerScene: { sceneId: string; pageIndex: string; ts: number };
};

export type Command = {
  [Event in keyof Commands]: {
    event: Event;
    payload: Commands[Event];
    /** The local host can't carry it out. */
    cloudOnly?: boolean;
    surely?: boolean;
  };
}[keyof Commands];

/** The channels register themselves here, which avoids an import cycle with the stores. */
export const transports: {
  /** Resolves to whether the host has taken the command. Undefined if it can't be reached, so that the cloud is the way. */
  local?: (command: Command, silent?: boolean) => Promise<boolean> | undefined;
  /** Resolves to whether the command has reached the service. While the channel is down, that can take a few seconds. */
  cloud?: (command: Command, silent?: boolean) => Promise<boolean>;
  /** Whether a value comes from the local host. What the service says of it may be older. */
  isToldByHost?: (deviceId: string, funNo: string) => boolean;
  /** Has the local host tell how its devices are. */
  askHost?: () => unknown;
} = {};

export type SendOptions = {
  /** The user hasn't asked for it, so no toast is shown if it can't be sent. */
  silent?: boolean;
  /** Something moves on until this has arrived. So it counts as sent only once the other end has answered after it. */
  surely?: boolean;
};

/**
 * Sends through the local host if possible, else through the cloud. There is no response: new values arrive as pushes.
 * Resolves to whether the command has arrived there. If it hasn't, the user is told in time, unless the home has been left.
 */
export async function sendEmitMsg<Event extends keyof Commands>(
  event: Event,
  payload: Commands[Event],
  { cloudOnly, silent, surely }: SendOptions & { cloudOnly?: boolean } = {},
) {
  const command = { event, payload, cloudOnly, surely } as Command;
  const taken = cloudOnly ? undefined : transports.local?.(command, silent);
  return taken ?? !!(await transports.cloud?.(command, silent));
}

export const allSent = async (outcomes: readonly Promise<boolean>[]) => (await Promise.all(outcomes)).every(Boolean);
