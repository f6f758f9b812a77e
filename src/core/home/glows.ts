import { checkParseFloat, checkRGBVal } from '../format/check';
import { hex2Hsv } from '../format/color';
import type { FunValMap } from './values';

/** Whether any level of a lamp is above 0. It is all that a lamp without `switch` tells. */
export const glows = ({ bright, dimgear, rgb }: FunValMap) =>
  checkParseFloat(bright) > 0 || checkParseFloat(dimgear) > 0 || hex2Hsv(checkRGBVal(rgb)).v > 0;
