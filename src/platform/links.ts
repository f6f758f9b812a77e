import { Linking } from 'react-native';

/** Calls `onLink` with the link that launched the app and with each later one, until the returned function is called. */
export function onIncomingLink(onLink: (link: string) => void) {
  let listening = true;
  const listener = Linking.addEventListener('url', ({ url }) => onLink(url));
  Linking.getInitialURL().then(
    (link) => link && listening && onLink(link),
    () => {},
  );
  return () => {
    listening = false;
    listener.remove();
  };
}

/** Hands a link to the app that takes it. Says whether there was one. */
export const openOutside = (link: string) =>
  Linking.openURL(link).then(
    () => true,
    () => false,
  );

/** This app's page in the phone's settings. */
export const openAppSettings = () => Linking.openSettings();
