// What the native pages of cameras and intercoms need to connect.
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { stateOf } from '../state';
import { deviceIn, newSecret, type Home } from '../world';

export const accessOf = stateOf((_home: Home) => ({ appKey: newSecret(), token: newSecret(), sipPassword: newSecret() }));

const deviceOf = (home: Home, deviceId: string) => deviceIn(home, deviceId) ?? refuse('This device does not exist.', '设备不存在');

function cameraAccess(home: Home, deviceId: string) {
  const { appKey, token } = accessOf(home);
  return { appKey, token, serialNo: `C${deviceOf(home, deviceId).deviceId}`, cameraIndex: 1, global: '0' };
}

export const nativePages: Handlers<'ys'> & Handlers<'akuvox'> = {
  getYsDeviceDTO: ({ deviceId }, { home }) => ({ ...cameraAccess(home, deviceId), limitSecs: 600 }),
  getYsDoorAccessDeviceDTO: ({ deviceId }, { home }) => ({ ...cameraAccess(home, deviceId), canOpenDoor: 1, openType: 0 }),
  getAkuvoxDeviceUnit: ({ deviceId }, { home }) => ({ sip: `6${deviceId}`, location: deviceOf(home, deviceId).name }),

  /** Only a home with an intercom station has accounts. */
  getAkuvoxSipDTO: (_, { home, account }) =>
    home.devices.some(({ pageType }) => pageType.startsWith('akuvox'))
      ? {
          user_sip: `${home.homeId}${account.memberId}`,
          display_name: account.nickName,
          sip_passwd: accessOf(home).sipPassword,
          sip_server: 'sip.intercom.example:5070',
          sip_server_ipv6: 'sip6.intercom.example:5070',
          rtsp_server: 'rtsp.intercom.example',
          rtsp_server_ipv6: 'rtsp6.intercom.example',
          trans_type: 0,
        }
      : null,
};
