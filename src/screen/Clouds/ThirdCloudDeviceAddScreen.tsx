import { useState, type ComponentType } from 'react';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import type { ParamsOf } from '#/navigation/goTo';
import { AkuvoxDeviceList } from './akuvox/AkuvoxDeviceList';
import { YsCloudDeviceList } from './cameras/YsCloudDeviceList';
import { cloudOf, type CloudScreen } from './clouds';
import { EveccaDeviceList } from './list/EveccaDeviceList';
import { ThirdCloudDeviceList } from './list/ThirdCloudDeviceList';
import { ThinkHomeDeviceList } from './thinkHome/ThinkHomeDeviceList';

const screens: Record<CloudScreen, ComponentType<{ urlPrefix: string; parentId?: string }>> = {
  generic: ThirdCloudDeviceList,
  cameras: YsCloudDeviceList,
  thinkHome: ThinkHomeDeviceList,
  akuvox: AkuvoxDeviceList,
  evecca: EveccaDeviceList,
};

/** Shows the screen for the kind of cloud that the route names. */
export default function ThirdCloudDeviceAddScreen({ params }: { params: ParamsOf<'ThirdCloudDeviceAddScreen'> }) {
  const [cloud] = useState(() => cloudOf(params));
  if (!cloud) return <CommonEmptyView />;
  const Screen = screens[cloud.screen];
  return <Screen urlPrefix={cloud.urlPrefix} parentId={params.parentId} />;
}
