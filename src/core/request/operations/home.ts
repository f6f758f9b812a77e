import { home } from '#/service/home';
import { invalidate } from '../../events/changes';
import { forgetHome } from '../../home/lostHome';
import { call } from '../call';
import type { Operation } from '../ServiceApi';
import { getHomeId, getToken, setHomeId } from '../../account/session';

/** Not an `Effect`, because it must also run when the user switched to the deleted home during the request. */
const delHome: Operation<typeof home.delHome> = async (fields, options) => {
  const token = getToken();
  const answer = await call(home.delHome, fields, options);
  if (token !== getToken()) return answer;
  // First, because leaving a home flushes its pending saves.
  if (fields.homeId === getHomeId()) setHomeId('');
  else invalidate('homes');
  forgetHome(String(fields.homeId));
  return answer;
};

export const homeOperations = { delHome };
