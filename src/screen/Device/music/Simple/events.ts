import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    // Each makes a Hope host's list load again from its first page: the play lists, and the songs of the one that is open.
    refresh_PlayList: Nothing;
    refresh_PlayListDetail: Nothing;
  }
}
