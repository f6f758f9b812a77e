// The digits and the coloured keys of TVs.
import { sends, type RemoteKey } from './remoteKey';

/** For 1 to 9, the tenth key, 0 and OK. */
const sonyDigits = ['018', '019', '020', '021', '022', '023', '024', '025', '026', '038', '027', '013'];
/**
 * Each list must run parallel to `faces`, place by place.
 */
const digitCodes: Record<string, readonly string[]> = {
  sonytv: sonyDigits,
  sonytv_tcp: sonyDigits,
  samsung_tv: ['17', '18', '19', '20', '21', '22', '23', '24', '25', '', '16', '7'],
};
const faces = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '.', '0', 'OK'];

/** A place without a key is null. */
export function numberKeys(pageType = ''): (RemoteKey | null)[] {
  // An unlisted page type gets an empty list, not twelve nulls.
  const codes = digitCodes[pageType] ?? [];
  // An empty code becomes null instead of being dropped, so later keys keep their places.
  return codes.map((code, place) => (code ? { text: faces[place], writes: sends('keyclick', code) } : null));
}

/**
 * `sonytv_tcp` has digits above but no entry here, so it gets no coloured keys.
 */
const colorCodes: Record<string, readonly string[]> = {
  sonytv: ['014', '015', '016', '017'],
  samsung_tv: ['12', '13', '14', '15'],
};
/**
 * In the order of the codes: for `samsung_tv`, red sends 12 and blue 15.
 */
const colors = [
  { text: 'RED', background: '#DB261D' },
  { text: 'GREEN', background: '#00923F' },
  { text: 'YELLOW', background: '#E47919' },
  { text: 'BLUE', background: '#00A2E3' },
];

export function colorKeys(pageType = ''): RemoteKey[] {
  const codes = colorCodes[pageType] ?? [];
  return codes.map((code, place) => ({ ...colors[place], writes: sends('keyclick', code) }));
}
