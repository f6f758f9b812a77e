import { useState } from 'react';
import { applyWrites } from '#/core/home/control';
import type { TvAnswer } from '#/core/lan/television';
import { sends } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../../page/context';
import { KeySheet } from '../../kit/keys/KeySheet';
import { useTelevision } from './useTelevision';

/** The TV's own list of apps. A tap starts one, and the sheet stays open. */
export function useTvApps() {
  const t = useText();
  const { uuid } = usePageDevice();
  const ask = useTelevision();
  const [apps, setApps] = useState<TvAnswer<'apps'>>();
  const keys = (apps ?? []).map(({ title = '', uri = '' }) => ({ text: title, writes: sends('app', JSON.stringify({ uri })) }));

  const sheet = (
    <KeySheet
      name={t('start_app')}
      visible={apps !== undefined}
      onClose={() => setApps(undefined)}
      sheetHeight={320}
      shape="word"
      columns={4}
      width={158}
      height={70}
      textSize={24}
      keys={keys}
      press={({ writes }) => applyWrites(uuid, writes)}
    />
  );
  return { open: () => ask('apps', setApps), sheet };
}
