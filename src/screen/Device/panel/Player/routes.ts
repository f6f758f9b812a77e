import type { Rows } from '#/navigation/row';

type Params = {
  VideoAddSelfButton: {
    homeDeviceId: string;
    /** 1 device functions, 2 scenes. */
    btnType?: number;
    title?: string;
  };
};

export const routes: Rows<Params> = {
  VideoAddSelfButton: {
    title: ['nonEmpty', 'add_funno'],
    right: [{ text: 'save' }],
    screen: () => import('./VideoAddSelfButton'),
  },
};
