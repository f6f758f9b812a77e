/** A browser can refuse, and has no clipboard on a page that isn't served securely. */
export async function copyText(text: string) {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}
