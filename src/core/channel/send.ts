/** The commands that the app sends to a home, by their event names on the cloud channel. */
export type Commands = {
  changeDeviceFun: { deviceId: string; funNo: string; funVal: string; ts: number };
  triggerScene: { sceneId: string; pageIndex: string; ts: number };
};

export type Command = { [Event in keyof Commands]: { event: Event; payload: Commands[Event] } }[keyof Commands];

/** The channels register themselves here, which avoids an import cycle with the stores. Each returns whether it took the command. */
export const transports: { local?: (command: Command) => boolean; cloud?: (command: Command) => boolean } = {};

/** Sends through the local host if possible, else through the cloud. There is no response: new values arrive as pushes.
 * Returns false if the user has been told at once that there is no connection. */
export function sendEmitMsg<Event extends keyof Commands>(event: Event, payload: Commands[Event], { cloudOnly = false } = {}) {
  const command = { event, payload } as Command;
  return (!cloudOnly && !!transports.local?.(command)) || !!transports.cloud?.(command);
}
