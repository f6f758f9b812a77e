import { backNewChoices } from './backAudio';
import type { HostChoices } from './choice';
import { miyueChoices } from './miyue';
import { backChoices, channelChoices, hopeChoices } from './simple';
import { smatekChoices } from './smatek';
import { yodarChoices } from './yodar';

/** By page type, in lower case. */
const hosts: Partial<Record<string, HostChoices>> = {
  hope: hopeChoices,
  sbk: channelChoices,
  backaudio: backChoices,
  miyue: miyueChoices,
  backaudio_new: backNewChoices,
  defaultmusic2: yodarChoices,
  pad_86: smatekChoices,
  zxf_music: smatekChoices,
};

export const choicesOf = (pageType = '') => hosts[pageType];
