import type { Nothing } from '#/core/events/events';

declare module '#/core/events/events' {
  interface BusEvents {
    // Each makes the list of that name load again from its first page.
    refresh_back_local_sheet: Nothing;
    refresh_back_favsheetList: Nothing;
    refresh_yodar_sheetList: Nothing;
    refresh_smatek_favsheetList: Nothing;
    refresh_songListSelf: Nothing;
  }
}
