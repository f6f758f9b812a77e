import { Tag } from './ctlvRequest';
import { bytesOf, reverseBytes } from './hexText';

const ATTRIBUTE_OPERATIONS = [0x02, 0x04];

/** Length of an element's tag in bytes, by the top three bits of its control byte. */
const tagBytes = [0, 1, 2, 4, 6, 8, 0, 0];
/** Length of its value in bytes, by the low four bits. The kinds 8, 9 and 12 have no fixed size. */
const valueBytes = [1, 2, 4, 8, 1, 2, 4, 8, 0, 0, 4, 8, 0, 0, 0, 0];

/** The value of an attribute in a reply, or an empty text. Id and value have their most significant byte first. */
export function exCoapRespData4Attr(reply: string, attributeId: string) {
  const bytes = bytesOf(reply);
  const take = (count: number) => bytes.splice(0, count).join('');
  const takeNumber = () => parseInt(take(1), 16);

  function takeValue(kind: number) {
    if (kind === 8 || kind === 9) return String(kind === 9);
    return reverseBytes(take(kind === 12 ? takeNumber() : (valueBytes[kind] ?? 0)));
  }

  // Flags in the first two bytes announce optional fields of the head.
  const flags = takeNumber();
  const moreFlags = takeNumber();
  take(2 + (flags & 0x04 ? 2 : 0) + (flags & 0x03 ? 2 : 0));
  if (!attributeId || !ATTRIBUTE_OPERATIONS.includes(takeNumber())) return '';
  take((moreFlags & 0x02 ? 2 : 0) + 2);

  let answer = '';
  let isAsked = false;
  // The last byte closes the list.
  while (bytes.length > 1) {
    const control = takeNumber();
    const tag = take(tagBytes[control >> 5] ?? 0);
    const value = takeValue(control & 0x0f);
    if (tag === Tag.member) {
      isAsked = value.toLowerCase() === attributeId.toLowerCase();
      if (isAsked) answer = '';
    } else if (Object.values<string>(Tag).includes(tag)) {
      if (isAsked && tag === Tag.value) answer = value;
      isAsked = false;
    }
  }
  return answer;
}
