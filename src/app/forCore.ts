import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import type { App } from '#/core/app';
import { headerText, setting } from '#/core/storage/setting';
import { getCurrentLanguage, textNow } from '#/locales/text';
import { bridge } from '#/platform/bridges';
import { appId, appVersion, os } from '#/platform/deviceInfo';
import { lanRoute } from '#/platform/lanRoute';
import { emitNativeEvent } from '#/platform/nativeEvents';
import { randomId } from '#/platform/randomId';
import { secure } from '#/platform/secure';
import { serviceBases } from '#/platform/serviceBases';
import { cacheStore, store } from '#/platform/storage';
import { timeZone } from '#/platform/timeZone';

const storedInstallId = setting('installId', headerText);

function installId() {
  const id = storedInstallId.get() || randomId();
  storedInstallId.set(id);
  return id;
}

/** The phone and the screen, as the core gets them. */
export const appForCore: App = {
  store,
  cache: cacheStore,
  secure,
  bases: serviceBases,
  lanRoute,
  os,
  appId,
  appVersion,
  installId,
  renewInstallId: () => void storedInstallId.remove(),
  timeZone,
  bridge,
  emitNative: emitNativeEvent,
  language: getCurrentLanguage,
  text: textNow,
  toast,
  showLoading: () => Loading.show(),
  hideLoading: Loading.hide,
};
