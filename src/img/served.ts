// Made by tools/pictures.mjs.
export const folder = 'pictures/set-28aa10c364d660d032f38deba496b972';

export const withLightVariant = [
  "panel/curtain/night",
  "panel/curtain/night_wide",
  "deviceunit/switch_off",
  "deviceunit/playing",
  "deviceunit/next",
  "deviceunit/last",
  "deviceunit/quickback",
  "deviceunit/quickForward2",
  "deviceunit/playing_dark",
  "deviceunit/stop_dark",
  "deviceunit/dark_music_list",
  "icon/back_dark",
  "common/more_btn",
  "common/plus",
  "common/minus",
  "common/close_dark",
  "voice/bottom_black",
  "voice/botton_black_cancel"
];

export const inOneFile = [
  "maintab/home_selected",
  "maintab/room_selected",
  "maintab/category_selected",
  "maintab/mine_selected",
  "maintab/dark_home_unselect",
  "maintab/dark_room_unselect",
  "maintab/dark_category_unselect",
  "maintab/dark_mine_unselect",
  "home/temp",
  "home/hum",
  "home/air",
  "deviceunit/switch_on",
  "deviceunit/switch_off",
  "deviceunit/switch_off.light"
];
