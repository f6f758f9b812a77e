import type { ComponentType } from 'react';
import { onDemand } from '#/common/page/onDemand';
import type { TileBody } from '#/device/kinds';
import type { DeviceRecord } from '#/service/records';
import { BaseDeviceUnit } from './BaseDeviceUnit';
import { CameraUnit } from './CameraUnit';
import { ClimateUnit } from './ClimateUnit';
import { CurtainUnit, WindowUnit } from './CurtainUnit';
import { LockUnit } from './LockUnit';
import { MediaWords } from './media/MediaWords';
import { VideoUnit } from './media/VideoUnit';
import { SecurityUnit } from './SecurityUnit';
import { Tile } from './Tile';

type Props = { device: DeviceRecord };

const DoorStation = ({ device }: Props) => <BaseDeviceUnit device={device} value />;

/** The rules and commands of music hosts stay out of the app's start. Until they are in, the card shows its name and opens its device. */
const MusicUnit = onDemand<Props>(
  async () => (await import('./media/MusicUnit')).MusicUnit,
  ({ device }) => (
    <Tile device={device} shape="wide">
      <MediaWords device={device} playing="" width={470} />
    </Tile>
  ),
);

/** What draws each body of the table of kinds. All others are the square tile, which `tileState` tells what to show. */
export const bodies: Partial<Record<TileBody, ComponentType<Props>>> = {
  climate: ClimateUnit,
  curtain: CurtainUnit,
  window: WindowUnit,
  lock: LockUnit,
  security: SecurityUnit,
  camera: CameraUnit,
  music: MusicUnit,
  video: VideoUnit,
  doorAccess: DoorStation,
  akuvoxIn: DoorStation,
  akuvoxOut: ({ device }) => <BaseDeviceUnit device={device} value showDetailDot />,
};
