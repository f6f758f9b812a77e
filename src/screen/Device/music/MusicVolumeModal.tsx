import { useState, type ReactNode } from 'react';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { useDevice } from '#/core/home/useDevice';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import { getVolIconName, hasVolume, isMuted, levelAfterKey, volumeOf, volumeRange, volumeZones } from '#/device/musicVolume';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { VolumeSheet } from '../panel/kit/VolumeSheet';
import { musicControl } from './musicControl';

type Props = { device: DeviceRecord; /** Draws the button that opens the sheet. */ renderButton?: (open: () => void) => ReactNode };

/** The volume sheet of a music host, with its zones. Every screen of a host has one, for the phone's volume keys. */
export function MusicVolumeModal({ device, renderButton }: Props) {
  const t = useText();
  const values = useDeviceFunValMap(device.uuid);
  // The zones and how loud they go stand there. After a link nobody has asked for them yet.
  useDevice(device.uuid, checkHasFun(device, 'regionvol') && !device.properties);
  const [visible, setVisible] = useState(false);
  const [chosenZone, setZone] = useState(1);
  if (!hasVolume(device)) return null;
  const zones = volumeZones(device, values);
  const zone = zones.length > 0 ? chosenZone : 1;
  const control = musicControl(device);
  const range = volumeRange(device);
  const level = volumeOf(device, values, zone);

  function setLevel(next: number) {
    control.changeVolume(next, zone);
    if (isMuted(device, values)) control.changeMute(false);
  }

  function step(direction: 1 | -1) {
    const stored = volumeOf(device, getDeviceFunValMap(device.uuid), zone);
    const next = levelAfterKey(stored, direction, range);
    if (next !== stored) setLevel(next);
  }

  const zoneTabs = [
    { value: 1, label: t('partition_one') },
    { value: 2, label: t('partition_two') },
  ];
  return (
    <>
      {renderButton?.(() => setVisible(true))}
      <VolumeSheet
        visible={visible}
        onVisible={setVisible}
        label={device.desc}
        level={level}
        range={range}
        glyph={getVolIconName(device, values, level)}
        mute={checkHasFun(device, 'mute') ? { on: isMuted(device, values), toggle: control.toggleMute } : undefined}
        onLevel={setLevel}
        onKey={step}
      >
        {zones.length > 1 ? (
          <SegmentedSwitch accent options={zoneTabs} value={chosenZone} cellWidth={120} height={48} radius={16} onChange={setZone} />
        ) : null}
      </VolumeSheet>
    </>
  );
}
