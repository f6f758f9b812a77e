/** Points for one unit of a design 750 wide. Tablets and lying windows hold twice as many units. */
export const factorOf = (width: number, height: number) => (width / height > 0.6 ? width / 1500 : width / 750);

/** Always a little more than exact, so that the thinnest line still shows. */
export const toPoints = (units: number, factor: number) => Math.round(units * factor + 0.5);
