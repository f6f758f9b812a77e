import { AppRegistry } from 'react-native';
import { Fireplace } from './Fireplace';

// By the panel's id.
AppRegistry.registerComponent('fireplace', () => Fireplace);
