import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    akuvox_list_refresh: Nothing;
  }
}
