// One line for each facility of the simulated phone.
export { camera } from './camera';
export { nativeHost } from './nativeHost';
export { network } from './network';
export { permissions } from './permissions';
export { photo } from './photo';
export { system } from './system';
