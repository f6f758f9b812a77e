// Made by tools/pictures.mjs.
export const folder = 'pictures/set-513ede287a67e47d0ce2209b8ce0d6d4';

export const withLightVariant = [
  "panel/curtain/night",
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
