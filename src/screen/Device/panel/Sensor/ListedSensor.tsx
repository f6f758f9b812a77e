import { useDeviceFunValMap } from '#/core/home/values';
import { kindOf } from '#/device/kinds';
import { listedReading } from '#/device/sensor';
import type { PictureName } from '#/img/picture';
import type { FunKey } from '#/service/funKey';
import { usePageDevice } from '../../page/context';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { ReadingsCard } from '../kit/ReadingsCard';
import { StagePicture } from '../kit/StagePicture';

/** Each row is a card of function keys. An empty key keeps its column free. */
type Layout = { picture: PictureName; width: number; rows: (FunKey | '')[][] };

const soil: Layout = {
  picture: 'panel/sensor/soil',
  width: 320,
  rows: [
    ['temp', 'hum'],
    ['ec', 'salinity', 'ph'],
    ['nitrogen', 'phosphorus', 'potassium'],
  ],
};

const inverter: Layout = {
  picture: 'panel/sensor/inverter',
  width: 288,
  rows: [
    ['total_gen_e', 'day_gen_e'],
    ['load_e', 'bat_level'],
    ['grid_total_e', ''],
  ],
};

/** A soil sensor or a solar inverter: its picture over a fixed list of readings. */
export default function ListedSensor() {
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const { picture, width, rows } = kindOf(device.pageType).panel === 'SoilSensor' ? soil : inverter;
  return (
    <PanelColumn>
      <Gap weight={4} />
      <StagePicture name={picture} width={width} />
      <Fold />
      <Gap weight={4} />
      {rows.map((keys) => (
        <ReadingsCard key={keys[0]} readings={keys.map((funNo) => (funNo ? listedReading(device, values, funNo) : undefined))} />
      ))}
      <Gap weight={15} />
    </PanelColumn>
  );
}
