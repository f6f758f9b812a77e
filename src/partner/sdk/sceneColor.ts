import { sceneIconsColor } from '#/img/scenes';

/** Panels know only the first 34 scene icons. */
const colors = new Map<unknown, string>(Object.entries(sceneIconsColor).slice(0, 34));

export const getSceneColor = (name?: string) => colors.get(name) ?? sceneIconsColor.currency;
