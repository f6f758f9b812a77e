import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { intercom, security, virtualSensor } from './kinds';
import { VirtualForm } from './VirtualForm';

export default function GroupDeviceAddScreen({ params: { type, ...form } }: { params: ParamsOf<'GroupDeviceAddScreen'> }) {
  if (type === 'security') return <VirtualForm kind={security} {...form} />;
  if (type === 'virtualSensor') return <VirtualForm kind={virtualSensor} {...form} />;
  if (type === 'dooraccessg') return <VirtualForm kind={intercom} {...form} />;
  return <UnknownKind />;
}

/** A link may name any. There is nothing to save. */
function UnknownKind() {
  const t = useText();
  useHeader({ rightBtn: <></> });
  return <CommonEmptyView type="device" title={t('no_data')} />;
}
