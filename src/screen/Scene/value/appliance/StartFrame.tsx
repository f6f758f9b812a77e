import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/locales/text';
import { PickFrame } from '../PickFrame';

/** The page on which a scene's action chooses how an appliance starts. */
export function StartFrame({ children, ...ways }: Omit<ComponentProps<typeof PickFrame>, 'title'>) {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  return (
    <PickFrame {...ways} title={t('选择启动模式')}>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>{children}</ScrollView>
    </PickFrame>
  );
}
