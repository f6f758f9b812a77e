import type { ComponentProps } from 'react';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { useText } from '#/locales/text';

/** Between manual scenes, which is `true`, and automatic ones. */
export function SceneTabs(props: Omit<ComponentProps<typeof SegmentedSwitch<boolean>>, 'options'>) {
  const t = useText();
  const options = [
    { value: true, label: t('manual') },
    { value: false, label: t('mode_auto') },
  ];
  return <SegmentedSwitch options={options} duration={300} {...props} />;
}
