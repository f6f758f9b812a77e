/** What the user asks of the home, by the names that it has on the cloud channel. */
export type Commands = {
  changeDeviceFun: { deviceId: string; funNo: string; funVal: string; ts: number };
  triggerScene: { sceneId: string; pageIndex: string; ts: number };
};

export type Command = { [Event in keyof Commands]: { event: Event; payload: Commands[Event] } }[keyof Commands];

/** The channels read the stores and the stores send, so the channels put themselves here. `local` says whether it took the command. */
export const carriers: { local?: (command: Command) => boolean; cloud?: (command: Command) => void } = {};

/** Sends over the home's local host where that can take it, else over the cloud. No answer comes: values are pushed. */
export function sendEmitMsg<Event extends keyof Commands>(event: Event, payload: Commands[Event], { cloudOnly = false } = {}) {
  const command = { event, payload } as Command;
  if (cloudOnly || !carriers.local?.(command)) carriers.cloud?.(command);
}
