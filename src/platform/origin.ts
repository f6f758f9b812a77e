/** Where a simulated home is looked for unless the build is told: the phone's own port 8080 (`adb reverse`, the iOS simulator). */
export const origin = 'http://localhost:8080';
