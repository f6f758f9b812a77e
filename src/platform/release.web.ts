/** Its name changes with each release. */
const firstScript = (page: Document) => page.querySelector('body > script[src*="/_expo/"]')?.getAttribute('src');

/**
 * A release takes away the files of the one before, and a page that is still open waits in vain for those that it hasn't loaded yet. If there
 * is a newer release, this starts it, at the same screen.
 */
export async function followRelease(mayLeave: () => Promise<boolean>) {
  const answer = await fetch(location.href, { cache: 'no-store' }).catch(() => undefined);
  if (!answer?.ok) return;
  const newest = firstScript(new DOMParser().parseFromString(await answer.text(), 'text/html'));
  if (newest && newest !== firstScript(document) && (await mayLeave())) location.reload();
}
