import { Component, createContext, createElement } from 'react';
import { Animated, View } from 'react-native';

/** The library takes a covered screen out of the layout: everything in it would measure as empty, and after Back its lists would start at the top. */
const covered = { contentVisibility: 'hidden' };

/** Stands in for the navigators' screen. `Animated` takes only classes here. */
class KeptScreen extends Component {
  render() {
    const { activityState, style, ...rest } = this.props;
    return createElement(View, { style: [style, activityState === 0 && covered], ...rest });
  }
}

const Screen = Animated.createAnimatedComponent(KeptScreen);

export const InnerScreen = View;
export const ScreenContext = createContext(Screen);
export default Screen;
