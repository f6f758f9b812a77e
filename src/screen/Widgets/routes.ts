import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  WidgetCardSelectScreen: Undeclared;
  WidgetConfigureScreen: Undeclared;
  GroupWidgetEditScreen: Undeclared;
};

export const routes: Rows<Params> = {
  WidgetCardSelectScreen: { stacks: ['config'] },
  WidgetConfigureScreen: {
    title: ['fixed', 'widget_configure'],
    left: { text: 'cancel', closes: 'widget' },
    right: [{ text: 'ok', closes: 'widget' }],
    stacks: ['config'],
  },
  GroupWidgetEditScreen: { stacks: ['config'] },
};
