import { applyWrites } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { sends, type RemoteKey } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../page/context';
import { KeySheet } from '../kit/keys/KeySheet';
import type { Opened } from '../kit/PanelSheet';
import { readApps } from './shared/apps';

/** The apps that the player has named in its own function, and follows while it is open. */
export function AppsSheet(sheet: Opened) {
  const t = useText();
  const device = usePageDevice();
  const { AppList } = useDeviceFunValMap(device.uuid);
  const keys = readApps(AppList).map(({ appName, packeName }): RemoteKey => ({ text: appName, writes: sends('app', packeName) }));
  return (
    <KeySheet
      {...sheet}
      name={t('app_list')}
      sheetHeight={320}
      keys={keys}
      columns={4}
      shape="word"
      width={158}
      height={70}
      textSize={24}
      press={({ writes = [] }) => applyWrites(device.uuid, writes)}
    />
  );
}
