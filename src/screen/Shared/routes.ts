import type { KeyboardTypeOptions } from 'react-native';
import type { Rows } from '#/navigation/row';

type Params = {
  ModifyParamScreen: {
    title?: string;
    value?: string | number;
    placeholder?: string;
    keyboardType?: KeyboardTypeOptions;
    /** Hides what is typed. */
    pwd?: boolean;
    /** Unless false, an empty text is refused with `toastMsg`. */
    required?: boolean;
    toastMsg?: string;
    key?: string;
    /** The screen closes when it is done. A text that it rejects with is shown. */
    save?: (text: string, key?: string) => unknown;
  };
  WebViewScreen: { url?: string; title?: string };
};

export const routes: Rows<Params> = {
  ModifyParamScreen: {
    title: ['only'],
    right: [{ text: 'save' }],
    stacks: ['main', 'config'],
    screen: () => import('./ModifyParamScreen'),
  },
  WebViewScreen: { title: ['only'], stacks: ['main', 'login'], screen: () => import('./WebViewScreen') },
};
