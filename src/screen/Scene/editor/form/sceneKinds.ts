import { SceneTypeEnum } from '#/service/kinds';

const usual = {
  /** Name, room and icon. */
  named: true,
  /** The choice between manual and automatic. */
  triggerType: true,
  gateway: false,
  triggers: true,
  schedules: true,
  conditions: true,
  holdTime: false,
  loop: false,
  actions: true,
  subStates: false,
  notice: true,
  enable: true,
  /** Offers only devices and scenes as new items. */
  restricted: false,
  /** Delays can't be changed, and a scene action always runs its scene. */
  fixedSteps: false,
  /** Needs an action, and every item must be complete. */
  checksItems: true,
  /** Saving it without actions deletes it. */
  deletedWhenEmpty: false,
  /** Saving a new one also closes the template list below the editor. */
  closesTemplates: false,
};

export type SceneKind = typeof usual;

const { Default, Loop, Switch, DeviceScene, Special, Multi, LogicDistribute } = SceneTypeEnum;

const differences: [sceneType: number, Partial<SceneKind>][] = [
  [Default, { closesTemplates: true }],
  [Loop, { triggers: false, conditions: false, loop: true, restricted: true, closesTemplates: true }],
  [Switch, { schedules: false, conditions: false, holdTime: true, restricted: true, fixedSteps: true, closesTemplates: true }],
  [DeviceScene, { triggerType: false, actions: false, enable: false, checksItems: false }],
  [
    Special,
    {
      named: false,
      triggerType: false,
      triggers: false,
      conditions: false,
      notice: false,
      enable: false,
      checksItems: false,
      deletedWhenEmpty: true,
    },
  ],
  [Multi, { conditions: false, actions: false, subStates: true, checksItems: false, closesTemplates: true }],
  [LogicDistribute, { gateway: true, conditions: false, notice: false, enable: false, restricted: true, closesTemplates: true }],
];

const kinds = new Map(differences.map(([sceneType, own]) => [sceneType, { ...usual, ...own }]));

/** What the editor shows, offers and checks for a `sceneType`. */
export const sceneKindOf = (sceneType: number | string | undefined): SceneKind => kinds.get(Number(sceneType)) ?? usual;
