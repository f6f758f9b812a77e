import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { confirmRevoke } from '../questions';
import { useCloudAuth } from '../signIn/useCloudAuth';
import { CloudPage } from './CloudPage';
import { CloudRow } from './CloudRow';
import { openCloudDevice } from './openCloudDevice';
import { useCloudList } from './useCloudList';

/** The screen of every cloud that follows the service's common way of linking. */
export function ThirdCloudDeviceList({ urlPrefix }: { urlPrefix: string }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const startAuth = useCloudAuth(urlPrefix);
  const list = useCloudList((init) => ServiceApi.getCloudDeviceAddListDTO({ urlPrefix, init }, { loading: !init }), {
    onAnswer({ needAuth, authUrl }, init) {
      if (init && needAuth && authUrl) authorise();
    },
  });
  const { lst = [], needAuth, authUrl, canDel } = list.data ?? {};

  function authorise() {
    startAuth(authUrl, list.resync);
  }

  async function revoke() {
    if (!(await confirmRevoke())) return;
    await isAccepted(ServiceApi.delCloudAuth({ urlPrefix }));
    // Also after a failure: only the answer may have been lost.
    list.reload();
  }

  return (
    <CloudPage
      list={list}
      needAuth={needAuth}
      rows={lst.map((device) => (
        <CloudRow
          key={device.uuid}
          name={device.name}
          online={device.online}
          room={device.structName}
          onPress={() => openCloudDevice(device, urlPrefix)}
        />
      ))}
      buttons={
        <>
          <Button label={t('reauth')} onPress={authorise} />
          {canDel ? <Button kind="quiet" label={t('combined_delete_auth')} onPress={() => oneAtATime(revoke)} /> : null}
        </>
      }
    />
  );
}
