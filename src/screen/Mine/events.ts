import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    /** The user has changed their name, picture or WeChat binding. */
    member_changed: Nothing;
  }
}
