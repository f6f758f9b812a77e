/** Settings of the build. Without them the service answers where the page came from. */
export const serviceBases = {
  production: process.env.EXPO_PUBLIC_SERVICE ?? `${location.origin}/app`,
  test: process.env.EXPO_PUBLIC_TEST_SERVICE ?? `${location.origin}/test`,
};

export const movieBase = process.env.EXPO_PUBLIC_MOVIE_SERVICE ?? `${location.origin}/outside/movies`;

/** The vehicle maker's host that pairs a virtual key. */
export const vehiclePairingBase = process.env.EXPO_PUBLIC_VEHICLE_PAIRING ?? `${location.origin}/outside/vehicle`;

export const imageBase = process.env.EXPO_PUBLIC_IMAGE_HOST ?? `${location.origin}/outside/images`;
