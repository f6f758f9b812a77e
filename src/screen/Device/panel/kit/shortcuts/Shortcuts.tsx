import { createContext, use, useRef, type ReactNode } from 'react';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { firstShortcuts } from '#/device/remoteShortcuts';
import { useText } from '#/locales/text';
import type { SelfButton } from '#/service/panel.types';
import { usePageDevice } from '../../../page/context';

type Loaded = { buttons: readonly SelfButton[]; canAdd: boolean };
type Shortcuts = { data: Loaded | undefined; loading: boolean; reload: () => void };

const ShortcutContext = createContext<Shortcuts>({ data: undefined, loading: true, reload: () => {} });

export const useShortcuts = () => use(ShortcutContext);

/**
 * Loads the shortcut buttons of the page's device once for all the strips inside.
 * A device that has none yet gets those of its kind.
 */
export function ShortcutProvider({ children }: { children: ReactNode }) {
  const t = useText();
  const device = usePageDevice();
  const homeDeviceId = device.uuid;
  const seeded = useRef('');

  async function load(options: LoadOptions): Promise<Loaded> {
    const answer = await ServiceApi.getDeviceSelfBtns({ homeDeviceId }, options);
    const loaded = { buttons: answer.list ?? [], canAdd: !!answer.canAdd };
    const isFirst = seeded.current !== homeDeviceId;
    seeded.current = homeDeviceId;
    if (loaded.buttons.length > 0 || !isFirst) return loaded;
    const stored = await ServiceApi.addDeviceSelfBtns({ homeDeviceId, body: firstShortcuts(device, t) }, options).then(
      () => true,
      () => false,
    );
    return stored ? load(options) : loaded;
  }

  const { data, loading, reload } = useLoad(load, [homeDeviceId], { shows: 'shortcuts' });
  return <ShortcutContext value={{ data, loading, reload }}>{children}</ShortcutContext>;
}
