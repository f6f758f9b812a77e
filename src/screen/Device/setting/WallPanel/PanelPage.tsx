import type { ReactNode } from 'react';
import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';

type Props = { title?: string; settings: ParamsOf<'DeviceSetting'>; children: ReactNode };

/** The frame of a wireless panel's screens, with the way to the settings. */
export function PanelPage({ title, settings, children }: Props) {
  const t = useText();
  const button = { text: t('setting'), iconName: 'common_setting_new', onPress: () => push('DeviceSetting', settings) } as const;
  return (
    <BasePage showLightBg headerTitle={title} headerRight={[button]}>
      {children}
    </BasePage>
  );
}
