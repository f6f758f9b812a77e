import type { PageType } from '#/device/kinds';
import type { FunKey } from '#/service/funKey';
import type { UnitRef } from '#/service/main';
import type { DeviceTimer } from '#/service/device';
import type { Variant } from '../device/make';
import type { Home, Membership, Scene } from '../world';

// A plan speaks of everything by its name. Of two rooms with one name, the second is "Floor/Room".

/** Switches on every day at a clock time, unless it says otherwise. */
type TimerPlan = Pick<DeviceTimer, 'timeLimit'> & Partial<DeviceTimer>;

export type DevicePlan = [name: string, kind: PageType, room: string, variant?: Variant & { parent?: string; timers?: TimerPlan[] }];

/** A device's function and its value, or a scene alone. A value that is a record needs a name to show. */
export type ActionPlan = [device: string, funNo: FunKey, funVal: string, delayTime?: number, funValName?: string] | [scene: string];

/** A device's function and the value that it must have. */
export type ConditionPlan = [device: string, funNo: FunKey, funVal: string];

export type StatePlan = { does?: ActionPlan[]; while?: ConditionPlan[] };

export type ScenePlan = StatePlan &
  Partial<Pick<Scene, 'sceneType' | 'sceneStatus' | 'loopCount' | 'intervalTime' | 'hideStatus'>> & {
    name: string;
    icon: string;
    room: string;
    /** With triggers it is automatic. */
    when?: ConditionPlan[];
    states?: StatePlan[];
    gateway?: string;
    /** The device whose page opens after it has run. */
    opens?: string;
  };

/** A home as its file tells it. `buildHome` makes a home of the world out of it. */
export type HomePlan = {
  homeId: string;
  homeName: string;
  cityId: string;
  cityName: string;
  ownerId: string;
  /** The owner is one of them. */
  members: Membership[];
  floors: { name: string; rooms: string[] }[];
  devices?: DevicePlan[];
  scenes?: ScenePlan[];
  /** Devices, scenes and rooms. */
  favourites?: string[];
  /** What it suggests as favourites. */
  suggested?: UnitRef[];
  configs?: Home['configs'];
};
