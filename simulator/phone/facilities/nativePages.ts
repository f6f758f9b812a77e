import { developerDevices } from '../../outside/clouds/developerDevices';
import type { Behaviour } from '../facility';
import type { Phone } from '../phone';

const camera = 'appKey global token homeId deviceId serialNo cameraIndex';
const sip = 'user_sip display_name sip_passwd sip_server';

/** The pages of cameras and intercoms, and the intercom's SIP account. */
export const nativePages = {
  start: (phone: Phone): Behaviour => ({
    bridges: {
      YsBridge: {
        initLib: { args: 'appKey global' },
        setAccessToken: { args: 'token global' },
        getDeviceList: {
          args: 'global page pageSize',
          run: (_global, _page, _pageSize, done) =>
            done(null, phone.state.os === 'ios' ? developerDevices : JSON.stringify(developerDevices)),
        },
        initLibAndTokenAndPreview: { page: 'Camera', args: `${camera} name limitSecs` },
        initLibAndTokenAndOpenTalk: { page: 'Door station', args: `${camera} canOpenDoor openType name` },
      },
      AkuvoxBridge: {
        setSIPAccount: { args: { android: `${sip} rtsp_server`, ios: `${sip} sip_server_ipv6 rtsp_server rtsp_server_ipv6 trans_type` } },
        quitSIPAccount: { only: 'android' },
        reConnectSIPAccount: { only: 'android' },
        gotoMonitor: { page: 'Outdoor station', args: { android: 'deviceId unit', ios: 'homeId deviceId' } },
        makeCall: { page: 'Call', only: 'android', args: 'sip location', run: (_sip, _location, done) => done() },
        call: { page: 'Call', only: 'ios', args: 'homeId sip' },
      },
    },
  }),
};
