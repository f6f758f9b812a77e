import { phone } from './simulated/phone.web';

/** The simulated phone's Wi-Fi is not the browser's: its devices answer at the simulated home. */
export const lanRoute = (url: string) => (phone ? url.replace('http://', `${location.origin}/outside/lan/`) : url);
