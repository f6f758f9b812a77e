import { freeText } from '../facility';

export const camera = {
  settings: {
    /** The text of a QR code; empty for none. */
    code: freeText('Code in front of the camera'),
  },
};
