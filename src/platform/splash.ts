import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** The start picture stays until the first screen can be drawn. */
export const keepSplash = () => void preventAutoHideAsync().catch(() => {});
export const hideSplash = () => hide();
