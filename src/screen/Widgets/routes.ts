import type { Rows } from '#/navigation/row';
import type { CardKind, WidgetParams } from './config';

type Params = {
  WidgetConfigureScreen: WidgetParams;
  WidgetCardSelectScreen: { configureType: CardKind; widgetParams: WidgetParams };
  GroupWidgetEditScreen: { widgetParams: WidgetParams };
};

export const routes: Rows<Params> = {
  WidgetConfigureScreen: {
    title: ['fixed', 'widget_configure'],
    left: { text: 'cancel', closes: 'widget' },
    right: [{ text: 'ok', closes: 'widget' }],
    stacks: ['config'],
    screen: () => import('./WidgetConfigureScreen'),
  },
  WidgetCardSelectScreen: { stacks: ['config'], noLink: true, screen: () => import('./WidgetCardSelectScreen') },
  GroupWidgetEditScreen: { stacks: ['config'], noLink: true, screen: () => import('./GroupWidgetEditScreen') },
};
