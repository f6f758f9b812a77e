/** A phone enlarges texts itself: see `textSize`. */
export const useTextZoom = () => 1;

/** Whether a line without a height of its own is as high as its letters and their signs need. */
export const linesFitScript = true;
