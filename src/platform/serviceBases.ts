/** Settings of the build. Without them the app looks for a simulated home on the phone's own port 8080 (`adb reverse`, the iOS simulator). */
export const serviceBases = {
  production: process.env.EXPO_PUBLIC_SERVICE ?? 'http://localhost:8080/app',
  test: process.env.EXPO_PUBLIC_TEST_SERVICE ?? 'http://localhost:8080/test',
};

/** A service outside the cloud, which knows the films of video players. */
export const movieBase = process.env.EXPO_PUBLIC_MOVIE_SERVICE ?? 'http://localhost:8080/outside/movies';

/** The vehicle maker's host that pairs a virtual key. */
export const vehiclePairingBase = process.env.EXPO_PUBLIC_VEHICLE_PAIRING ?? 'http://localhost:8080/outside/vehicle';

/** The password with which door terminals leave the factory. */
export const terminalPassword = process.env.EXPO_PUBLIC_TERMINAL_PASSWORD ?? 'qm907318';

/** Serves the animations of the air conditioners' AI modes. */
export const imageBase = process.env.EXPO_PUBLIC_IMAGE_HOST ?? 'http://localhost:8080/outside/images';
