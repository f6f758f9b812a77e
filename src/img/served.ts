// Made by tools/pictures.mjs.
export const folder = 'pictures/set-83ff52a03a14e585f0e8b4326e7962fb';

export const withLightVariant = [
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
