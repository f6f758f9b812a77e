import { getRandomValues } from 'expo-crypto';

/** 32 hex digits that tie an answer to its question. */
export const randomId = () => Array.from(getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('');
