import { expect, test } from 'vitest';
import { fitTexts } from './textStyles';

const styles = {
  title: { fontSize: 15, lineHeight: 17 },
  airy: { fontSize: 15, lineHeight: 40 },
  plain: { fontSize: 12 },
  dial: { fontSize: 50, lineHeight: 50 },
};

test('lines that are too low for the signs around letters get higher, and no others', () => {
  expect(fitTexts(styles, { textZoom: 1, language: 'my' }, 25)).toEqual({ ...styles, title: { fontSize: 15, lineHeight: 27 } });
  expect(fitTexts(styles, { textZoom: 1, language: 'fr' }, 25)).toEqual(styles);
});
