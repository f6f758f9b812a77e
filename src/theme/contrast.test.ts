import { expect, test, vi } from 'vitest';
import { hex2Rgb } from '#/core/format/color';
import { defineColors, type AppTheme } from './theme';

vi.mock('react-native', () => ({}));
vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('#/platform/window', () => ({}));

type Name = keyof AppTheme;

function luminance(colour: unknown) {
  const { r, g, b } = hex2Rgb(String(colour))!;
  const linear = (channel: number) => (channel <= 10 ? channel / 3294.6 : ((channel / 255 + 0.055) / 1.055) ** 2.4);
  return 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b) + 0.05;
}

const page: Name[] = ['background', 'background2', 'cardBackground', 'unitLinearStart', 'modalBgColor', 'dialogBoxBg'];
const raised: Name[] = ['lightListCard', 'inputBack', 'inputBackground', 'dialogInputBg'];
const lifted: Name[] = ['btnChoose', 'btn3', 'sliderBgColor'];

/** Which words stand on which grounds. What really stands where is measured by the end-to-end tests, with `test/support/legible.ts`. */
const pairs: [words: Name[], grounds: Name[]][] = [
  [
    ['textDefault', 'titleTextColor', 'subTitleTextColor', 'textNameColor', 'listTextMain', 'dialogTitleColor', 'inputText'],
    [...page, ...raised, ...lifted],
  ],
  [
    ['title', 'hintTextColor', 'listTextSub', 'listTextRight', 'listTime', 'listDesc', 'inputPlaceHolder', 'dialogInputPlaceHolder'],
    [...page, ...raised, ...lifted],
  ],
  [
    ['tabViewActive', 'tabViewInactive', 'categoryRunOn', 'categoryRunOff', 'musicTabSelectText', 'authListStateColor'],
    [...page, ...raised],
  ],
  [['headerText'], ['headerBack']],
  [['popupFontColor'], ['popStartBgColor', 'popEndBgColor']],
  [['popupIconSelectedColor'], ['popIconSelectedBgColor']],
  [['timeSelectBallTextColor'], ['timeSelectBallBgColor']],
  [['text3'], ['btnLogin']],
  [['text6', 'text8', 'text9', 'textA', 'textC', 'SecondaryTextColor', 'headerRight', 'contentTextColor'], page],
  [['mainBottomTabTextSelect', 'mainBottomTabTextUnSelect'], ['mainBottomTabCard']],
  [['categoryRunOn', 'refuseTextColor'], page],
  [['btnFontColor'], ['btnDefault', 'btnD', 'btnLogin']],
];

test.each(['dark', 'light'] as const)('in the %s theme each word reaches 4.5 to 1 on its grounds', (scheme) => {
  const theme = defineColors({})[scheme];
  const faint = pairs.flatMap(([words, grounds]) =>
    words.flatMap((word) =>
      grounds.flatMap((ground) => {
        const ratio = luminance(theme[word]) / luminance(theme[ground]);
        const contrast = Math.max(ratio, 1 / ratio);
        return contrast < 4.5 ? `${word} on ${ground}: ${contrast.toFixed(2)}` : [];
      }),
    ),
  );
  expect(faint).toEqual([]);
});
