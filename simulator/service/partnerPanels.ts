import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { digestAt, fireplaceTraits, panelUrl } from '../outside/panels';

const unknownPanel = () => refuse('This panel does not exist.', '面板不存在');

export const partnerPanels: Handlers<'device'> = {
  getOpenPanelVersionInfo({ body: { panelId } }) {
    if (panelId !== fireplaceTraits.openPanelId) unknownPanel();
    const android = panelUrl(panelId, 'android');
    const ios = panelUrl(panelId, 'ios');
    return {
      rnBundleUrlAndroid: android,
      rnBundleUrlIos: ios,
      sha256Android: digestAt(android),
      sha256Ios: digestAt(ios),
      openPanelRuleUnits: [],
    };
  },
  /** The channel tells a phone of every change, whatever panels it shows. */
  endOpenPanelDeviceNotify() {},
  getOpenPanelPreviewDevice: ({ panelId }, { home }) =>
    home.devices.find(({ openPanelId }) => openPanelId === panelId)?.deviceId ?? unknownPanel(),
};
