/** The first bytes of a file, as letters where they are some. */
const signatures = [
  [/^\xff\xd8\xff/, 'jpg'],
  [/^\x89PNG/, 'png'],
  [/^GIF8/, 'gif'],
  [/^RIFF.{4}WEBP/s, 'webp'],
  [/^.{4}ftyp(heic|heix|mif1)/s, 'heic'],
] as const;

/** What a picture's name must end with. An iPhone's album refuses one that says something else. */
export function pictureType(picture: Uint8Array) {
  const start = String.fromCharCode(...picture.subarray(0, 12));
  return signatures.find(([signature]) => signature.test(start))?.[1] ?? 'png';
}
