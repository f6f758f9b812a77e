import type { ComponentProps } from 'react';
import { os } from './deviceInfo';
import type { SiriButton as NativeSiriButton } from './SiriButton';

const look = { width: '100%', height: '100%', border: 0, borderRadius: 10, background: '#000', color: '#fff', font: '500 15px system-ui' };

/** Stands in for iOS's button on a simulated iPhone. */
export const SiriButton = ({ sceneName, onPress }: ComponentProps<typeof NativeSiriButton>) =>
  os === 'ios' ? (
    <button type="button" aria-label={`Add to Siri: ${sceneName}`} style={look} onClick={onPress}>
      Add to Siri
    </button>
  ) : null;
