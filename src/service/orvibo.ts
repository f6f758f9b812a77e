import { form, get, is } from './row';
import type { LearnedFunction } from './studyDevice';

export const orvibo = {
  getSelfDefineFuns: get('/orvibo/getSelfDefineFuns', 'deviceId', { result: 'silent', answer: is<{ funs?: LearnedFunction[] }> }),
  initDeviceFun: form('/orvibo/initDeviceFun', 'deviceId', { result: 'reply', changes: 'learnedKeys' }),
};
