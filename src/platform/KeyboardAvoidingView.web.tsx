// The browser shrinks the whole page for the keyboard: see `interactive-widget` in `public/index.html`.
export { View as KeyboardAvoidingView } from 'react-native';

/** What covers a field takes the focus from it: see `inert` in `Layers`. */
export const closeKeyboard = () => {};
