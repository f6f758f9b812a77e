import { checkParseJson } from '#/core/format/check';
import { useHostAnswer } from '#/core/music/useHostAnswer';

const question = { request: { funNo: 'systemInfo' }, parse: (content: string) => checkParseJson(content) };

/** What a Yodar host tells of itself. */
export function useSystemInfo(deviceId: string) {
  const { data, reload } = useHostAnswer(deviceId, question);
  return { info: data ?? {}, answered: !!data, reload };
}
