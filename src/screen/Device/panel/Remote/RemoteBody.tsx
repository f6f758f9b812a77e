import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLook } from '#/theme/theme';
import { PanelColumn } from '../kit/PanelColumn';

/** The rows of a remote, which share one width. In design units. */
export function RemoteBody({ width = 550, gap = 50, children }: { width?: number; gap?: number; children: ReactNode }) {
  const { size } = useLook();
  return (
    <PanelColumn>
      <View style={{ width: size(width), gap: size(gap), paddingVertical: size(50) }}>{children}</View>
    </PanelColumn>
  );
}
