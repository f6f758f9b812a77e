/** A phone enlarges texts itself: see `textSize`. */
export const useTextZoom = () => 1;

export const enlarge = <Styles extends object>(styles: Styles, _zoom: number, _largest: number) => styles;
