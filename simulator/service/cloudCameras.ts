// Personal developer accounts at the camera cloud, and the cameras that were registered through them.
import type { YsSelfAuth } from '#/service/ys';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome } from '../cloud/things';
import { inHome, placeOf, register } from '../outside/clouds/accounts';
import { stateOf } from '../state';
import { newId, newSecret, type Home } from '../world';

const TOKEN_AT_POLL = 4;

type Camera = { kind: 'yscamera'; appKey: string; deviceSerial: string; cameraNo: number; homeDeviceId?: string };

export const developersOf = stateOf((_home: Home): (YsSelfAuth & { polls?: number })[] => [
  { mapId: '1', accessKey: 'garden-key', accessSecret: newSecret(), accessToken: newSecret(), global: '0' },
  { mapId: '2', accessKey: 'holiday-key', accessSecret: newSecret(), global: '1' },
]);

const camerasOf = stateOf((_home: Home): Camera[] => []);

const unknownAccount = () => refuse('This authorization does not exist.', '授权不存在');

const developerOf = (home: Home, appKey: string) => developersOf(home).find(({ accessKey }) => accessKey === appKey);

export const cloudCameras: Handlers<'ys'> = {
  getYsAuthListDTO: (_, context) => ({ lst: developersOf(managedHome(context)).map(({ polls: _polls, ...account }) => account) }),

  delYsAuthMap({ mapId }, context) {
    const accounts = developersOf(managedHome(context));
    accounts.splice(accounts.indexOf(accounts.find((each) => each.mapId === mapId) ?? unknownAccount()), 1);
  },

  initSelfToken({ appKey, appSecret, global }, context) {
    const home = managedHome(context);
    if (appSecret === 'wrong') refuse('The key and the secret do not match.', 'AppKey与AppSecret不匹配');
    const account = { accessKey: appKey, accessSecret: appSecret, accessToken: undefined, global, polls: 0 };
    const known = developerOf(home, appKey);
    if (known) Object.assign(known, account);
    else developersOf(home).push({ mapId: newId(context.world), ...account });
  },

  getSelfToken({ appKey }, context) {
    const account = developerOf(managedHome(context), appKey) ?? unknownAccount();
    account.polls = (account.polls ?? 0) + 1;
    if (account.polls >= TOKEN_AT_POLL && appKey !== 'never') account.accessToken ??= newSecret();
    return { token: account.accessToken };
  },

  getConfigYsDeviceDTO: ({ appKey }, { home }) => ({
    lstDevice: camerasOf(home).flatMap((camera) => {
      const own = camera.appKey === appKey && inHome(home, camera);
      const { deviceSerial, cameraNo, homeDeviceId } = camera;
      return own
        ? { deviceSerial, cameraNo, homeDeviceId, name: own.name, homeStructId: own.roomId, homeStructName: placeOf(home, own.roomId) }
        : [];
    }),
  }),

  regYsDevice({ body: { appKey, deviceSerialNo, channelNo, deviceName, roomId } }, context) {
    const home = managedHome(context);
    if (!developerOf(home, appKey)?.accessToken) unknownAccount();
    const cameras = camerasOf(home);
    const known = cameras.find((each) => each.appKey === appKey && each.deviceSerial === deviceSerialNo && each.cameraNo === channelNo);
    const camera = known ?? { kind: 'yscamera', appKey, deviceSerial: deviceSerialNo, cameraNo: channelNo };
    register(context, home, camera, deviceName, roomId);
    if (!known) cameras.push(camera);
  },
};
