import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { ParamsOf } from '#/navigation/goTo';
import { RegistrationForm } from '../register/RegistrationForm';

/** The name and room of one camera of a developer account. */
export default function YsDeviceAddView({ params }: { params: ParamsOf<'YsDeviceAddView'> }) {
  const { deviceName, structId, structName, homeDeviceId, addDevice } = params;
  // A link brings no callback, and must not offer to delete a device of its choice.
  if (typeof addDevice !== 'function') return <CommonEmptyView />;
  return (
    <RegistrationForm
      initial={{ name: deviceName, structId, structName }}
      saveText={homeDeviceId ? 'combined_modify_device' : 'add_device'}
      onSave={(camera) => addDevice(camera.name, camera.structId)}
      onDelete={homeDeviceId ? () => ServiceApi.delDeviceByHomeDeviceId({ deviceId: homeDeviceId }) : undefined}
    />
  );
}
