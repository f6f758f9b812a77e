/** Below so many points a window that holds twice as many units can't be read: half of a split phone is as wide as it is high. */
const LEAST_WIDE = 560;

/** Tablets and lying windows hold twice as many units. */
const isWide = (width: number, height: number) => width / height > 0.6 && width >= LEAST_WIDE;

/** Points for one unit of a design 750 wide. */
export const factorOf = (width: number, height: number) => (isWide(width, height) ? width / 1500 : width / 750);

/** Always a little more than exact, so that the thinnest line still shows. */
export const toPoints = (units: number, factor: number) => Math.round(units * factor + 0.5);
