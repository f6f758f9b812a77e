import { confirm } from '#/common/overlay/confirm';
import { getHomeId, rememberHome, setHomeId } from '#/core/account/session';
import { closePanel } from '#/core/channel/panel';
import { getLastMainPage } from '#/core/home/mainPage';
import { firstValue, readLink, type LinkQuery } from '#/core/links/readLink';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { openAnew, type RouteName } from '#/navigation/goTo';
import { leaveAll } from '#/navigation/leaveAll';
import { isTab } from '#/navigation/tabs';
import { mayLeaveAll } from '#/navigation/useUnsavedChanges';
import { appId } from '#/platform/deviceInfo';
import { openDeviceDetail } from '#/screen/Device/tile/openDevice';
import { isLinkable, mainRoutes } from './routes';

/** Paths that the service's notifications use, in lower case. */
const fixedRoutes = new Map<string, RouteName>([
  ['homelist', 'HomeListScreen'],
  ['systemnotice', 'SystemNoticeScreen'],
  ['authlist', 'AuthListScreen'],
  ['scene/trigger', 'SceneLogScreen'],
  ['webview', 'WebViewScreen'],
]);

const devicePaths = ['device/info', 'widget/device'];

async function isOwnHome(homeId: string) {
  const isListed = () => !!getLastMainPage()?.homeList?.some(({ value }) => value === homeId);
  // The stored list may be missing, or older than the membership.
  if (!isListed()) await ServiceApi.getMainPage({}, { silent: true }).catch(() => {});
  return isListed();
}

/** The open screens belong to the old home. A form among them would be saved into the new one. */
function switchHome(homeId: string) {
  leaveAll();
  setHomeId(homeId);
}

async function openDevice(deviceId: string | undefined, isCurrent: () => boolean) {
  const isSameHome = rememberHome();
  const device = deviceId ? await ServiceApi.getDeviceDetail({ deviceId }) : undefined;
  if (!device || !isCurrent() || !isSameHome()) return;
  closePanel();
  // Any page or app can open a link, and an indoor station is called as soon as it opens.
  if (device.pageType === 'akuvoxin' && !(await confirm({ content: textNow('call_device', { value1: device.name ?? '' }) }))) return;
  openDeviceDetail(device);
}

function open(name: string, query?: LinkQuery) {
  closePanel();
  openAnew(name, query);
}

function openByName(name: string, query: LinkQuery) {
  // The tab navigator would read parameters such as `state` as instructions.
  if (name === 'TabStack') {
    const tab = firstValue(query.screen) ?? '';
    open(isTab(tab) ? tab : name);
  } else if (isTab(name) || isLinkable(mainRoutes, name)) open(name, query);
  else console.warn(`No link opens "${name}".`);
}

/** Switches to the link's home and opens its screen. It stops when `isCurrent` says that a newer link or a sign-out has come. */
export async function routeLink(link: string, keepHome: boolean, isCurrent: () => boolean) {
  const target = readLink(link, appId());
  if (!target) return;
  const { path, query } = target;
  const homeId = firstValue(query.hId);
  const switches = homeId && homeId !== getHomeId() && !keepHome && (await isOwnHome(homeId));
  if (!isCurrent()) return;
  if (switches) {
    if (!(await mayLeaveAll()) || !isCurrent()) return;
    switchHome(homeId);
  }

  const fixed = fixedRoutes.get(path.toLowerCase());
  if (fixed) open(fixed, { from: 'notify', ...query });
  else if (devicePaths.includes(path.toLowerCase())) await openDevice(firstValue(query.dId), isCurrent);
  else openByName(path, query);
}
