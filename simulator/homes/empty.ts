import { CategoryEnum } from '#/service/kinds';
import { UnitType } from '#/service/main';
import { demoAccounts } from '../accounts';
import type { HomePlan } from './plan';

const [mara] = demoAccounts;

/** A home with nothing in it yet. */
export const empty: HomePlan = {
  homeId: '2003',
  homeName: 'New Flat',
  cityId: '',
  cityName: '',
  ownerId: mara.memberId,
  members: [{ memberId: mara.memberId, authLevel: 1, joinDate: '2025-11-02' }],
  floors: [],
  suggested: [CategoryEnum.light, CategoryEnum.curtain, CategoryEnum.air_con, CategoryEnum.music].map((uuid) => ({
    type: UnitType.category,
    uuid,
  })),
};
