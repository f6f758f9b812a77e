// Settings of the build.
import { origin } from './origin';

/** An address may be given with a slash at its end. */
const bare = (address: string | undefined) => address?.replace(/\/$/, '');

const service = bare(process.env.EXPO_PUBLIC_SERVICE);

/** The simulated home has all of these in one place, so the address of its cloud service is enough. */
const home = service?.replace(/\/app$/, '') ?? origin;

export const serviceBases = {
  production: service ?? `${home}/app`,
  test: bare(process.env.EXPO_PUBLIC_TEST_SERVICE) ?? `${home}/test`,
};

/** A service outside the cloud, which knows the films of video players. */
export const movieBase = bare(process.env.EXPO_PUBLIC_MOVIE_SERVICE) ?? `${home}/outside/movies`;

/** The vehicle maker's host that pairs a virtual key. */
export const vehiclePairingBase = bare(process.env.EXPO_PUBLIC_VEHICLE_PAIRING) ?? `${home}/outside/vehicle`;

/** The password with which door terminals leave the factory. */
export const terminalPassword = process.env.EXPO_PUBLIC_TERMINAL_PASSWORD ?? 'qm907318';

/** Serves the animations of the air conditioners' AI modes. */
export const imageBase = bare(process.env.EXPO_PUBLIC_IMAGE_HOST) ?? `${home}/outside/images`;
