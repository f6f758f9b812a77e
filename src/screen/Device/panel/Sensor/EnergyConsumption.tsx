import { View } from 'react-native';

/** An empty area of the control tab. No page type leads to it. */
export default function EnergyConsumption() {
  return <View style={{ flex: 1 }} />;
}
