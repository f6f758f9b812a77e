/** A browser opens a link as a new page: `/phone/Main?pageUrl=` stands in for it. */
export const onIncomingLink = (_hear: (link: string) => void) => () => {};

/** A browser takes web addresses only. */
export async function openOutside(link: string) {
  if (!/^https?:/i.test(link)) return false;
  window.open(link, '_blank', 'noopener');
  return true;
}
