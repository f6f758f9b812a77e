import { checkParseInt, checkParseJson } from '#/core/format/check';
import type { Song } from '#/device/musicInfo';

const SIGNED_IN = 1;

/** The account at the music service. Never from the offline copy: the answer may hold a code for signing in. */
export const accountQuestion = {
  request: { type: 'LoginState', switchAccount: false },
  parse: (content: string): Song => {
    const { status, data } = checkParseJson(content);
    return checkParseInt(status) === SIGNED_IN ? checkParseJson(data) : {};
  },
  fresh: true,
};
