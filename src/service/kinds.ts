// What not only `src/device` and the screens must know about kinds of devices and scenes, but the core, too.

export const CategoryEnum = {
  lock: '2',
  sensor: '3',
  camera: '4',
  music: '5',
  air_con: '6',
  floor_heat: '7',
  fresh_air: '8',
  light: '10',
  curtain: '12',
  panel: '15',
  movie: '16',
  energy: '17',
  security: '18',
} as const;

/** Their devices run while `switch` is on. */
export const switchedCategories: readonly string[] = [
  CategoryEnum.air_con,
  CategoryEnum.floor_heat,
  CategoryEnum.fresh_air,
  CategoryEnum.light,
];

/** In the movie category, but no video players: screens, amplifiers, projectors, TVs and the like. Others get the players' page. */
export const NotMoviePageType: readonly string[] = [
  'elecscreen',
  'commonseqpower',
  'commonpoweramp',
  'defaultpoweramp',
  'ksppoweramp',
  'pdw',
  'ymhpoweramp',
  'commonprojector',
  'defaultprojector',
  'gfprojector',
  'gfd30',
  'sonyprojector',
  'jvcprojector',
  'tvprojector',
  'jvcprojector1',
  'jvcprojector2',
  'seqpower',
  'gyremote',
  'wd_remote',
  'sonytv',
  'sonytv_tcp',
  'samsung_tv',
  'videomatrix',
  'common_vm',
  'hisense_tv',
  'pjlinkprojector',
  'bolian_projector',
  'bolian_tv',
  'bolian_poweramp',
  'bolian_box',
  'bolian_ai',
  'bolian_dvd',
];

/** The `sceneType` of a scene. */
export const SceneTypeEnum = {
  Default: 1,
  Loop: 2,
  Switch: 3,
  Panel: 4,
  /** Comes and goes with its device: it can be edited, but neither copied nor deleted. */
  DeviceScene: 5,
  /** Bound to a key of a remote. */
  Special: 6,
  FixedTime: 7,
  CountDown: 8,
  /** A group of states, each a scene of its own. */
  Multi: 9,
  /** Run by a gateway. */
  LogicDistribute: 10,
} as const;
