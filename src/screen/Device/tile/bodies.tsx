import type { ComponentType } from 'react';
import type { TileBody } from '#/device/kinds';
import type { DeviceRecord } from '#/service/records';
import { BaseDeviceUnit } from './BaseDeviceUnit';
import { CameraUnit } from './CameraUnit';
import { ClimateUnit } from './ClimateUnit';
import { CurtainUnit, WindowUnit } from './CurtainUnit';
import { LockUnit } from './LockUnit';
import { MusicUnit } from './media/MusicUnit';
import { VideoUnit } from './media/VideoUnit';
import { SecurityUnit } from './SecurityUnit';

type Props = { device: DeviceRecord };

const DoorStation = ({ device }: Props) => <BaseDeviceUnit device={device} value />;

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
