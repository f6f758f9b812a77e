/** For each page of a `ScrollView` with `pagingEnabled`. A phone never turns more than one page at a time. */
export const pageStop = undefined;
