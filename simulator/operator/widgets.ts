import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { fieldsIn } from '../fields';
import { widgetsOf, type Widget } from '../phone/facilities/widgets';
import { phoneNameIn, phoneOf } from '../phone/phones';
import type { Simulation } from '../simulation';

/** What a widget shows, each card with the link that a tap on it sends to the app. */
function cardsOf({ kind, drawn }: Widget) {
  if (!drawn) return [];
  const { homeId, uuids, type, data } = fieldsIn(JSON.parse(drawn));
  const card = (cardKind: unknown, item: unknown) => {
    const { uuid, name, desc } = fieldsIn(item);
    const query = new URLSearchParams({ hId: text(homeId), ...(cardKind === 'device' && { dId: text(uuid) }) });
    return { name: text(name), desc: text(desc), link: `zqv://widget/device?${query.toString()}` };
  };
  return Array.isArray(uuids) ? uuids.map((id: string) => card(fieldsIn(type)[id], fieldsIn(data)[id])) : [card(kind, data)];
}

/** The simulated phone's home screen. Only Android has widgets. */
export function serveWidgets(app: FastifyInstance, simulation: Simulation) {
  app.get('/operator/widgets', ({ headers }) => {
    const phone = phoneOf(simulation, phoneNameIn(headers));
    const shown = phone.state.os === 'android' ? widgetsOf(phone) : [];
    return shown.map((widget) => ({ appWidgetId: widget.appWidgetId, kind: widget.kind, cards: cardsOf(widget) }));
  });
}
