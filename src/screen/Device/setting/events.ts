import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    device_type_change: Nothing;
  }
}
