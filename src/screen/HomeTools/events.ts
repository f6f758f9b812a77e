import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    home_fav_config_apply: Nothing;
  }
}
