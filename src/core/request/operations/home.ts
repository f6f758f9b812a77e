import { home } from '#/service/home';
import { call } from '../call';
import type { Operation } from '../ServiceApi';
import { getHomeId, getToken, setHomeId } from '../../account/session';

/** No effect of its row: it also holds when the user has switched to that home while the answer was on its way. */
const delHome: Operation<typeof home.delHome> = async (fields, options) => {
  const token = getToken();
  const answer = await call(home.delHome, fields, options);
  if (token === getToken() && fields.homeId === getHomeId()) setHomeId('');
  return answer;
};

export const homeOperations = { delHome };
