/** How the files of each type begin, with each byte read as one character. */
const signatures = [
  [/^\xff\xd8\xff/, 'jpg'],
  [/^\x89PNG/, 'png'],
  [/^GIF8/, 'gif'],
  [/^RIFF.{4}WEBP/s, 'webp'],
  [/^.{4}ftyp(heic|heix|mif1)/s, 'heic'],
] as const;

/** The ending for a picture's file name, by its content. An iPhone's album refuses a picture whose name has another one. */
export function pictureType(picture: Uint8Array) {
  const start = String.fromCharCode(...picture.subarray(0, 12));
  return signatures.find(([signature]) => signature.test(start))?.[1] ?? 'png';
}
