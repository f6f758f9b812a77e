/** One run of a scene. `jump` is set when it has details to open. */
export type SceneTriggerLog = { uuid?: string; sceneId?: string; logTime?: string; desc?: string; fromDesc?: string; jump?: boolean };

export type SceneTriggerLogDay = { logDate?: string; logWeekDay?: string; listSub?: SceneTriggerLog[] };

/** What the cameras captured during a run. The URLs are links for `jumpScreen`. */
export type SceneTriggerLogDetail = {
  showYsSnapshot?: boolean;
  ysSnapshotNum?: number;
  ysSnapshotUrl?: string;
  showYsPlayback?: boolean;
  ysPlaybackUrlList?: string[];
};
