import type { Rows } from '#/navigation/row';

type Params = {
  VideoAddSelfButton: {
    homeDeviceId: string;
    pageType?: string;
    /** 1 device functions, 2 scenes. */
    btnType?: number;
    /** The keys of the function buttons and of the scene buttons that the player has. */
    list1?: string[];
    list2?: string[];
    title?: string;
    fetchData?: () => void;
  };
};

export const routes: Rows<Params> = {
  VideoAddSelfButton: { title: ['nonEmpty', 'add_funno'], right: [{ text: 'save' }] },
};
