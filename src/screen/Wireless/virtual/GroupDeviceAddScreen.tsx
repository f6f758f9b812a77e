import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { intercom, security, virtualSensor } from './kinds';
import { VirtualForm } from './VirtualForm';

export default function GroupDeviceAddScreen({ params: { type, ...form } }: { params: ParamsOf<'GroupDeviceAddScreen'> }) {
  const t = useText();
  if (type === 'security') return <VirtualForm kind={security} {...form} />;
  if (type === 'virtualSensor') return <VirtualForm kind={virtualSensor} {...form} />;
  if (type === 'dooraccessg') return <VirtualForm kind={intercom} {...form} />;
  return <CommonEmptyView type="device" title={t('no_data')} />;
}
