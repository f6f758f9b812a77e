// One line for each facility of the simulated phone.
export { appleHome } from './appleHome';
export { camera } from './camera';
export { links } from './links';
export { music } from './music';
export { nativeHost } from './nativeHost';
export { nativePages } from './nativePages';
export { network } from './network';
export { panelLoader } from './panelLoader';
export { permissions } from './permissions';
export { photo } from './photo';
export { radio } from './radio';
export { speech } from './speech';
export { system } from './system';
export { weChat } from './weChat';
export { widgets } from './widgets';
