export const upright = {
  window: { width: 375, height: 812, scale: 3, fontScale: 1 },
  insets: { top: 44, right: 0, bottom: 34, left: 0 },
};

export const sideways: typeof upright = {
  window: { ...upright.window, width: 812, height: 375 },
  insets: { top: 0, right: 44, bottom: 21, left: 44 },
};

const wifi = { type: 'wifi', isConnected: true, details: { ipAddress: '192.168.1.50' } };

/** The state of the phone itself. The native modules read it, and a test may change it. */
export const createHardware = () => ({
  screen: upright,
  /** What the phone answers when it is asked. Nobody hears of a change: an iPhone doesn't tell that it woke in another Wi-Fi. */
  network: wifi,
  /** The theme that the system's own parts have in the app, such as the keyboard. Without one they follow the phone, which is dark. */
  theme: 'unspecified',
  /** The signs of the status bar and of Android's three buttons, as whoever came last has set them. */
  signs: { status: '', buttons: '' },
  /** Read once, when the app starts. */
  reduceMotion: false,
  /** How much bolder than usual the user wants texts. Android's "Bold text" is 300, and this stands for a phone that lacks the setting. */
  fontWeightAdjustment: 2 ** 31 - 1,
  /** What the app has had a screen reader say. */
  announced: [] as string[],
  /** The user's answer when the system asks for the camera. */
  grantsCamera: true,
  /** Called when Android opens its question. It draws nothing more of the app until the user has answered. */
  onQuestion() {},
  /** Whether the app has the camera permission now. */
  hasCamera: false,
  /** Android has ended the app behind the camera, and keeps the photo for its next start. */
  keepsPhoto: false,
  /** The key chain. An iPhone keeps it when the app is deleted. */
  secrets: new Map<string, string>(),
  /** MMKV's stores, by name. A backup takes them to another phone. */
  stores: new Map<string, Map<string, string>>(),
  /** The players that sound now. */
  sounding: new Set<object>(),
  /** What the hand has felt: how long each vibration lasted, in ms, or a light tap. */
  felt: [] as (number | 'tap')[],
  /** Who keeps the screen on. */
  wakeLocks: new Set<string>(),
  /** What a native host adds. */
  bridges: {} as object,
  /** The files that the app has shared. */
  shared: [] as string[],
});

export type Hardware = ReturnType<typeof createHardware>;
