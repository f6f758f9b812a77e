/** The browser's album is its downloads. */
export async function saveToAlbum(picture: Uint8Array<ArrayBuffer>, fileName: string) {
  const href = URL.createObjectURL(new Blob([picture], { type: 'image/png' }));
  Object.assign(document.createElement('a'), { href, download: fileName }).click();
  // The browser reads it after the click has returned.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}
