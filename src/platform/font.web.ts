/** A browser redraws the text when the font has come, so nobody waits. */
export async function loadFont(family: string, source: number | string) {
  const face = new FontFace(family, `url("${source}")`, { display: 'block' });
  document.fonts.add(face);
  face.load().catch((error: unknown) => console.warn(`The font "${family}" could not be loaded.`, error));
}
