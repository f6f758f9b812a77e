import type * as phone from './unguessable';

export const unguessable: typeof phone.unguessable = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('');
