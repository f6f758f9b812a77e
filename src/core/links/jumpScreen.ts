import { emitMsg } from '../events/bus';

/**
 * Opens the screen that a link names, `scheme://path?query`, a second from now. Of several links in a row only the last is followed.
 * The query's `hId` switches the home first, unless `keepHome` is set.
 */
export const jumpScreen = (link: string, keepHome = false) => emitMsg('open_link', { link, keepHome });
