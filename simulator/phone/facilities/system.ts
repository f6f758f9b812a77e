import { choice } from '../facility';

export const system = {
  settings: {
    /** A change restarts the app. */
    os: choice('System', ['android', 'Android'], ['ios', 'iOS']),
    foreground: choice('The app is in the', [true, 'Foreground'], [false, 'Background']),
  },
};
