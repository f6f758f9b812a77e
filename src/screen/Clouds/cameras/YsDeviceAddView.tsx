import { ServiceApi } from '#/core/request/ServiceApi';
import type { ParamsOf } from '#/navigation/goTo';
import { RegistrationForm } from '../register/RegistrationForm';

/** The name and room of one camera of a developer account. */
export default function YsDeviceAddView({ params }: { params: ParamsOf<'YsDeviceAddView'> }) {
  const { deviceName, structId, structName, homeDeviceId, camera } = params;
  return (
    <RegistrationForm
      initial={{ name: deviceName, structId, structName }}
      saveText={homeDeviceId ? 'combined_modify_device' : 'add_device'}
      onSave={({ name, structId: roomId }) => ServiceApi.regYsDevice({ body: { ...camera, roomId, deviceName: name } })}
      onDelete={homeDeviceId ? () => ServiceApi.delDeviceByHomeDeviceId({ deviceId: homeDeviceId }) : undefined}
    />
  );
}
