import { usePanelDevice } from '../kit/usePanelDevice';

/** Sends a code to the page's bed. */
export function useBed() {
  const { has, write } = usePanelDevice();
  return (code: number) => {
    if (has('bed_control')) write([{ funNo: 'bed_control', value: code, hold: true }]);
  };
}
