import type { Permission } from '#/platform/permission';
import { choice, type Setting } from '../facility';

const permission = (label: string) => choice(label, ['ask', 'The browser asks'], ['granted', 'Granted'], ['refused', 'Refused']);

export const permissions = {
  settings: {
    camera: permission('Camera'),
    microphone: permission('Microphone'),
    phoneState: choice('Phone state', ['granted', 'Granted'], ['refused', 'Refused']),
  } satisfies Record<Permission, Setting>,
};
