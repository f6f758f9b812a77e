import { bridge } from './bridges';
import { onNativeText } from './nativeEvents';

/** The links that the simulated phone hands over. Without one, `/phone/Main?pageUrl=` stands in for a link. */
export function onIncomingLink(onLink: (link: string) => void) {
  let listening = true;
  const stop = onNativeText('url', onLink);
  void bridge('Linking')
    ?.getInitialURL?.()
    .then((link) => link && listening && onLink(link));
  return () => {
    listening = false;
    stop();
  };
}

/** A browser takes web addresses only. */
export async function openOutside(link: string) {
  if (!/^https?:/i.test(link)) return false;
  window.open(link, '_blank', 'noopener');
  return true;
}

/** A browser has no such page. */
export const openAppSettings = async () => {};
