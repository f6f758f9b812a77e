// On the operator page, a tap on an empty widget opens the second window, which in a test is
// `DeviceConfigActivity?pageName=widgetConfigure&appWidgetId=1&widgetType=device`. What the app stored is drawn once that window ends with "1".
import { stateOf } from '../../state';
import type { Behaviour } from '../facility';
import type { Phone } from '../phone';

/** `stored` is the JSON text that the app wrote last, `drawn` the one that the home screen shows. */
export type Widget = { appWidgetId: number; kind: string; stored?: string; drawn?: string };

export const widgetsOf = stateOf((_phone: Phone): Widget[] =>
  ['device', 'scene', 'group'].map((kind, index) => ({ appWidgetId: index + 1, kind })),
);

/** Android's home screen, with one widget of each kind. */
export const widgets = {
  start(phone: Phone): Behaviour {
    const find = (id: number, kind: string) => widgetsOf(phone).find((widget) => widget.appWidgetId === id && widget.kind === kind);

    async function store(id: number, kind: string, config: string) {
      const widget = find(id, kind);
      if (widget) widget.stored = config;
      return !!widget;
    }

    function finish(result: string) {
      if (result === '1') for (const widget of widgetsOf(phone)) widget.drawn = widget.stored;
    }

    return {
      bridges: {
        WidgetBridge: {
          getWidgetConfig: { only: 'android', args: 'widgetId kind', run: async (id, kind) => find(id, kind)?.stored ?? null },
          updateWidgetConfig: { only: 'android', args: 'widgetId kind config', run: store },
        },
        ActivityBridge: { finishWidgetConfigureActivity: { args: 'result', run: finish } },
      },
    };
  },
};
