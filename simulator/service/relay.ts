// Requests that the home's host carries out on the home network for a phone that is elsewhere.
import { fieldsIn } from '../fields';
import { text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { askLan } from '../lan';
import { newSecret } from '../world';

export const relay: Handlers<'device'> = {
  hostDown({ url, method, headers, params, body }, context) {
    const { home, activity, after, announce } = context;
    const requestId = newSecret();
    after(activity.echo.delayMs, () => {
      const request = { method: text(method), headers: fieldsIn(headers), query: fieldsIn(params), body: text(body) };
      const answer = askLan(context, home, text(url), request, 'relay');
      if (!answer || answer.delayMs === Infinity) return;
      const respond = () => {
        activity.relayed.set(`${home.homeId} ${requestId}`, answer.body);
        announce(home.homeId, 'http_local_cb', requestId);
      };
      if (answer.delayMs > 0) after(answer.delayMs, respond);
      else respond();
    });
    return requestId;
  },

  getHostResult({ requestId }, { home, activity }) {
    const key = `${home.homeId} ${requestId}`;
    const answer = activity.relayed.get(key) ?? refuse('The device has not answered.', '设备未响应');
    activity.relayed.delete(key);
    return answer;
  },
};
