/**
 * The narrowest window with the design for tablets, in points. Below this its text is too small to read, for instance in half of a split
 * phone screen, which is about as wide as it is high.
 */
const MIN_WIDTH = 560;

/** Tablets and phones held sideways show the design that is 1500 units wide, others the one of 750. */
const isWide = (width: number, height: number) => width / height > 0.6 && width >= MIN_WIDTH;

/** Points for one unit of a design 750 wide. */
export const factorOf = (width: number, height: number) => (isWide(width, height) ? width / 1500 : width / 750);

/** Always a little more than exact, so that the thinnest line still shows. */
export const toPoints = (units: number, factor: number) => Math.round(units * factor + 0.5);
