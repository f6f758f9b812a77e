import { useEffect } from 'react';
import { disConnect } from '#/core/bluetooth/BLEUtil';
import { useOnReturn } from '#/navigation/useOnReturn';

/** Drops the link that a finished or abandoned step may have left, whenever the screen opens, is on top again, or closes. */
export function useNoLink() {
  useOnReturn(disConnect);
  useEffect(() => {
    disConnect();
    return disConnect;
  }, []);
}
