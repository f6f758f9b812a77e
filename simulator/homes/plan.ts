import type { Membership } from '../world';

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
};
