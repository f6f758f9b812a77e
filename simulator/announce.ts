import type { FunValues } from '#/service/records';

export const Modify = { added: 0, changed: 1, deleted: 2 } as const;

/** What happens in a home, by the push channel's names. Payloads are objects: how they travel is the channel's business. */
export type Announcements = {
  deviceFunChange: { deviceId: string; funs: FunValues };
  sceneFunChange: { sceneId: string; funs: Record<string, string> };
  device_modify: { deviceId: string; innerDeviceId: string; modifyType: number };
  device_add: { deviceId: string };
  device_deleted: { deviceId: string };
  device_onoffline: { deviceId: string; online: boolean };
  /** With `memberId` it is for that person's phones alone. */
  home_auth_modify: { homeId: string; authModifyType: number; memberId?: string };
  struct_modify: { structId: string };
  scene_modify: { sceneId: string; modifyType: number; updateType: number };
  /** `type` "1": the device has new messages about planned controls. "2": its AI mode has changed. */
  device_recomm_notify: { deviceId: string; type: '1' | '2' };
  app_control_cb: { code: string; errorMsg: string };
};

type Payload<Event extends string> = Event extends keyof Announcements ? Announcements[Event] : unknown;
type Listener = (homeId: string, event: string, payload: unknown) => void;

export function makeAnnouncer() {
  const listeners = new Set<Listener>();
  return {
    announce: <Event extends string>(homeId: string, event: Event, payload: Payload<Event>) => {
      for (const listener of listeners) listener(homeId, event, payload);
    },
    /** Gives a function that ends the listening. */
    onAnnounce: (listener: Listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
