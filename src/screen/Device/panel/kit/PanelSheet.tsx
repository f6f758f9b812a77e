import type { ComponentProps } from 'react';
import { BottomModal } from '#/common/overlay/BottomModal';
import { gradient } from '#/platform/gradient';
import { DeviceInfoContext, usePageDevice } from '../../page/context';
import { SurfaceContext } from './surface';

export type Opened = { visible: boolean; onClose: () => void };

/** Top and foot of a sheet's gradient: deep colours, for the words on it are white. */
export type Tint = readonly [string, string];

/** A panel's sheet. It lies outside the page, so it takes the page's device along. */
export function PanelSheet({ tint, style, children, ...sheet }: ComponentProps<typeof BottomModal> & { tint?: Tint }) {
  const device = usePageDevice();
  return (
    <BottomModal inTurn={false} {...sheet} style={[style, tint && gradient(`linear-gradient(180deg, ${tint.join(', ')})`)]}>
      <DeviceInfoContext value={device}>
        <SurfaceContext value={tint ? 'tinted' : 'sheet'}>{children}</SurfaceContext>
      </DeviceInfoContext>
    </BottomModal>
  );
}
