import { useEffect, useRef, useState } from 'react';
import { furtherAirFuns } from '#/device/climateAir';
import { namedOptions } from '#/device/climateOptions';
import type { FunKey } from '#/service/funKey';
import { CommonFunNoModal } from '../../kit/CommonFunNoModal';
import { CommonSwitchItem, type MoreSettingsHandle } from '../../kit/CommonSwitchItem';
import { FunRows } from '../../kit/FunRows';
import type { Tint } from '../../kit/PanelSheet';
import { usePanelDevice } from '../../kit/usePanelDevice';

/** In this time one sheet has left, and the other may come. */
const HAND_OFF_MS = 400;

/** The power button, and behind "more" every further function of the unit. That sheet steps aside while a value is chosen. */
export function PowerAndMore({ tint }: { tint?: Tint }) {
  const { device, values, on, has, write } = usePanelDevice();
  const more = useRef<MoreSettingsHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [choice, setChoice] = useState<{ funNo: FunKey; title: string }>();
  const funs = furtherAirFuns(device);
  useEffect(() => () => clearTimeout(timer.current), []);

  function handOff(open: () => void) {
    clearTimeout(timer.current);
    timer.current = setTimeout(open, HAND_OFF_MS);
  }

  function offer(funNo: FunKey, title: string) {
    more.current?.closeModal();
    handOff(() => setChoice({ funNo, title }));
  }

  function accept(funNo: FunKey, value: string) {
    setChoice(undefined);
    write([{ funNo, value, hold: true }]);
    handOff(() => more.current?.openModal());
  }

  return (
    <>
      <CommonSwitchItem ref={more} showBtn={has('switch')}>
        {funs.length > 0 ? <FunRows funs={funs} disabled={!on} onChoose={offer} /> : null}
      </CommonSwitchItem>
      {choice ? (
        <CommonFunNoModal
          name={choice.title}
          visible
          onClose={() => setChoice(undefined)}
          tint={tint}
          configList={namedOptions(device, choice.funNo)}
          currentValue={values[choice.funNo]}
          confirm={({ value }) => accept(choice.funNo, value)}
        />
      ) : null}
    </>
  );
}
