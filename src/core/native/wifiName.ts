import { app } from '../app';
import { netInfo } from '../globals';

/** The name of the Wi-Fi on iPhones, whose network state may lack it. Empty if it is unknown; never rejects. */
export async function getCurrentWifiSSID() {
  if (app.os !== 'ios') return '';
  try {
    const name = await app.bridge('WifiInfoBridge')?.getCurrentSSID?.();
    return typeof name === 'string' ? name : '';
  } catch {
    return '';
  }
}

/** The name of the Wi-Fi that the phone is in now. */
export const wifiNameNow = async () =>
  netInfo.type === 'wifi' && netInfo.isConnected ? netInfo.details?.ssid || (await getCurrentWifiSSID()) : '';
