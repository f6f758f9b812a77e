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
    /** For an address or a code, which no keyboard may correct. */
    verbatim?: boolean;
    /** Unless false, an empty text is refused with `toastMsg`. */
    required?: boolean;
    toastMsg?: string;
  };
  WebViewScreen: { url?: string; title?: string };
};

type Answers = { ModifyParamScreen: string };

export const routes: Rows<Params, Answers> = {
  ModifyParamScreen: {
    title: ['only'],
    right: [{ text: 'save' }],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./ModifyParamScreen'),
  },
  WebViewScreen: { title: ['only'], stacks: ['main', 'login'], screen: () => import('./WebViewScreen') },
};
