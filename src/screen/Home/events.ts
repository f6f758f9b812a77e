import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    switched_off_refresh: Nothing;
  }
}
