import type {} from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    current_mg_detail: { playDetail: unknown };
  }
}
