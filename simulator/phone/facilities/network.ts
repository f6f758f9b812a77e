import { choice, freeText } from '../facility';

/** The devices of the demo homes have their addresses in this subnet. */
const homeWifi = { wifiName: 'Velquarin Home', ipAddress: '192.168.1.23' };

/** `reach.ts` cuts off what the chosen network can't reach. */
export const network = {
  settings: {
    network: choice(
      'Network',
      ['home', "The home's Wi-Fi", homeWifi],
      ['other', 'Another Wi-Fi', { wifiName: 'Corner Café', ipAddress: '10.20.0.57' }],
      ['mobile', 'Mobile data', { wifiName: '', ipAddress: '' }],
      ['none', 'None', { wifiName: '', ipAddress: '' }],
    ),
    wifiName: freeText('Wi-Fi name', homeWifi.wifiName),
    ipAddress: freeText('IP address', homeWifi.ipAddress),
  },
};
