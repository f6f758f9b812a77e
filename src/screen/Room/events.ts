import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    room_bg_change: Nothing;
  }
}
