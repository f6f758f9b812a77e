import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useTheme } from '#/theme/theme';

/** `NotLoaded` below a panel's face, where the scrolling page gives it no height. */
export function KeysNotLoaded(props: ComponentProps<typeof NotLoaded>) {
  const { size } = useTheme();
  return (
    <View style={{ minHeight: size(400) }}>
      <NotLoaded {...props} />
    </View>
  );
}
