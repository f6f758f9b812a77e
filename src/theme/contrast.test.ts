import { describe, expect, test } from 'vitest';
import { hex2Rgb } from '#/core/format/color';
import palette from './palette.json';

type Name = keyof typeof palette.dark;

function luminance(colour: unknown) {
  const { r, g, b } = hex2Rgb(String(colour))!;
  const linear = (channel: number) => (channel <= 10 ? channel / 3294.6 : ((channel / 255 + 0.055) / 1.055) ** 2.4);
  return 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b) + 0.05;
}

const page: Name[] = ['background', 'background2', 'cardBackground', 'unitLinearStart', 'modalBgColor', 'dialogBoxBg'];
const raised: Name[] = ['lightListCard', 'inputBack', 'inputBackground', 'dialogInputBg'];
const lifted: Name[] = ['btnChoose', 'btn3', 'sliderBgColor'];

/** What LOOK.md promises: these words on these grounds, and the least contrast in the dark and in the light theme. */
const promises: [words: Name[], grounds: Name[], dark: number, light: number][] = [
  [
    ['textDefault', 'titleTextColor', 'subTitleTextColor', 'textNameColor', 'listTextMain', 'dialogTitleColor', 'inputText'],
    [...page, ...raised, ...lifted],
    4.5,
    4.5,
  ],
  [
    ['title', 'hintTextColor', 'listTextSub', 'listTextRight', 'listTime', 'listDesc', 'inputPlaceHolder', 'dialogInputPlaceHolder'],
    [...page, ...raised, ...lifted],
    4.5,
    4.5,
  ],
  [
    ['tabViewActive', 'tabViewInactive', 'categoryRunOn', 'categoryRunOff', 'musicTabSelectText', 'authListStateColor'],
    [...page, ...raised],
    4.5,
    4.5,
  ],
  [['headerText'], ['headerBack'], 4.5, 4.5],
  [['popupFontColor'], ['popStartBgColor', 'popEndBgColor'], 4.5, 4.5],
  [['popupIconSelectedColor'], ['popIconSelectedBgColor'], 4.5, 4.5],
  [['timeSelectBallTextColor'], ['timeSelectBallBgColor'], 4.5, 4.5],
  [['text3'], ['btnLogin'], 4.5, 4.5],
  [['text9', 'textA', 'textC', 'SecondaryTextColor', 'headerRight', 'mainBottomTabTextUnSelect'], page, 4.5, 3.1],
  [['text6', 'text8'], ['cardBackground'], 4.1, 4.1],
  [['btnFontColor'], ['btnDefault'], 2.4, 2.4],
  [['btnFontColor'], ['btnD'], 3.7, 3.7],
  [['contentTextColor'], ['background'], 3.3, 1.8],
];

describe.each(['dark', 'light'] as const)('%s', (scheme) => {
  test('words stand out from their ground as promised', () => {
    const theme = palette[scheme];
    const faint = promises.flatMap(([words, grounds, dark, light]) =>
      words.flatMap((word) =>
        grounds.flatMap((ground) => {
          const ratio = luminance(theme[word]) / luminance(theme[ground]);
          const [contrast, least] = [Math.max(ratio, 1 / ratio), scheme === 'dark' ? dark : light];
          // The exceptions are told to one decimal.
          return contrast < (least === 4.5 ? least : least - 0.05) ? `${word} on ${ground}: ${contrast.toFixed(2)}` : [];
        }),
      ),
    );
    expect(faint).toEqual([]);
  });
});
