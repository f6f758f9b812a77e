// The browser's stand-in for the native loader. It never runs what it downloads: it opens the sample panel.
import { show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import { bridge, type Bridges } from '#/platform/bridges';
import type { Loader } from './native';

const SAMPLE_ID = 'fireplace';

let open: { deviceId: string; close: () => void } | undefined;

const navigateBack = () => open?.close();

const standIn = (simulated: Bridges['BundleModule']): Loader => ({
  download: simulated.download,
  async start(panelId, entry, file, launchData) {
    if (panelId !== SAMPLE_ID) return toast(textNow('opens_on_phone_only'), 'center');
    const logged = { ...launchData, headers: '' };
    const [{ Fireplace }] = await Promise.all([import('../sample/Fireplace'), simulated.start(panelId, entry, file, logged)]);
    navigateBack();
    const { close } = show(() => <Fireplace {...launchData} />, { leave: 0, onGone: () => (open = undefined) });
    open = { deviceId: launchData.deviceId, close };
  },
  getBundleDeviceId: () => open?.deviceId,
  navigateBack,
});

const simulated = bridge('BundleModule');
const loader = simulated && standIn(simulated);

export const BundleModule = { getInstance: () => loader };

/** `quality` is a percentage. */
async function compressImageByQuality(url: string, quality: number) {
  const image = Object.assign(new Image(), { crossOrigin: 'anonymous', src: url });
  await image.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width: image.naturalWidth, height: image.naturalHeight });
  canvas.getContext('2d')?.drawImage(image, 0, 0);
  return canvas.toDataURL('image/jpeg', quality / 100).split(',')[1];
}

export const NativeModule: Bridges['NativeModule'] = { exitDetail: navigateBack, showShortToast: toast, compressImageByQuality };
