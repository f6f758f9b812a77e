import { iceState, iceWrites } from '#/device/appliance/fridge';
import { getDeviceFunValidValsArray } from '#/device/funs';
import { useText } from '#/locales/text';
import { ChoiceTile } from '../../kit/ChoiceTile';
import { FadeSelectModal } from '../../kit/FadeSelectModal';
import { useOpened } from '../../kit/ModeControl';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { ModeTile, Premium } from './Premium';
import { SwitchTile } from './tiles';

/** The fridge that also has a zone with a temperature of its own, sterilisation and ice. */
export default function KavraFridgeDorvoDouble() {
  const t = useText();
  const { nameOf } = usePanelDevice();
  return (
    <Premium>
      <Zone />
      <ModeTile funNo="preservation" title="光量子增养" />
      {/* Larger texts break the line after the mark, not within the word. */}
      <SwitchTile funNo="sterilization" title={t('DPS⁺除菌').replace('⁺', '⁺\u200B')} text={nameOf('sterilization') || t('turn_off')} />
      <Ice />
      <ModeTile funNo="cool" title="rapid_cool" />
      <ModeTile funNo="freeze" title="rapid_frozen" />
    </Premium>
  );
}

function Zone() {
  const t = useText();
  const { device, values, nameOf, write } = usePanelDevice();
  const [opened, open] = useOpened();
  const title = t('变温锁养舱');
  return (
    <>
      <ChoiceTile
        icon="common_next"
        title={title}
        text={nameOf('left_zone_temp') || t('turn_off')}
        lit={!!values.left_zone_temp}
        onPress={open}
      />
      <FadeSelectModal
        {...opened}
        name={title}
        options={getDeviceFunValidValsArray(device, 'left_zone_temp')}
        currentValue={values.left_zone_temp}
        confirm={(value) => value && write([{ funNo: 'left_zone_temp', value, hold: true }])}
      />
    </>
  );
}

/** The switch makes ice or not. A tap beside it chooses how fast, which also switches it on. */
function Ice() {
  const t = useText();
  const { device, values, nameOf, write } = usePanelDevice();
  const [opened, open] = useOpened();
  const { on, quick } = iceState(values);
  const title = t('制冰');
  const state = nameOf('ice_power') || t('turn_off');
  return (
    <>
      <SwitchTile
        funNo="ice_power"
        title={title}
        text={on ? [nameOf('quick_ice_making'), state].filter(Boolean).join(' | ') : state}
        onToggle={(next) => write(iceWrites(quick, next))}
        onPress={open}
      />
      <FadeSelectModal
        {...opened}
        name={title}
        options={getDeviceFunValidValsArray(device, 'quick_ice_making')}
        currentValue={quick}
        confirm={(value) => value && write(iceWrites(value, true))}
      />
    </>
  );
}
