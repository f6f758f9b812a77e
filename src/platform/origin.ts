/** Where a simulated home is looked for by default: the phone's own port 8080 (`adb reverse`, the iOS simulator). */
export const origin = 'http://localhost:8080';
