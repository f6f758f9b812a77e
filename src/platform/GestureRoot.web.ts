// In the browser gestures need no root, which keeps their library out of the start.
export { View as GestureRoot } from 'react-native';
