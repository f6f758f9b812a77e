import { getHourMin } from '#/core/format/time';
import type { LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { NotifyConfig } from '#/service/notify';

/** The times are "HH:MM". An end before the start means that the quiet hours run over midnight. */
export type QuietHours = { enable: boolean; startTime: string; endTime: string };

export const defaultConfig = configOf({});

function configOf(config: Partial<NotifyConfig>) {
  const { enableSystemNotify = true, enableAINotify = true, enableSceneNotify = true } = config;
  const quietHours: QuietHours = {
    enable: config.enableNoDisturb ?? false,
    startTime: getHourMin(config.noDisturbStartSec ?? 22 * 3600),
    endTime: getHourMin(config.noDisturbEndSec ?? 8 * 3600),
  };
  return { enableSystemNotify, enableAINotify, enableSceneNotify, quietHours };
}

export const loadConfig = async (options?: LoadOptions) => configOf(await ServiceApi.getNotifyMsgConfig({}, options));
