import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { CloudPage } from '../list/CloudPage';
import { useCloudList } from '../list/useCloudList';
import { confirmRevoke } from '../questions';

/** The user's own developer accounts at the camera cloud. */
export default function YsAuthOldScreen() {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const list = useCloudList(() => ServiceApi.getYsAuthListDTO());

  async function remove(mapId: string) {
    if (!(await confirmRevoke('combined_delete_auth'))) return;
    await isAccepted(ServiceApi.delYsAuthMap({ mapId }));
    // Also after a failure: only the answer may have been lost.
    list.reload();
  }

  const rows = (list.data?.lst ?? []).map(({ mapId, accessKey, accessToken }) => (
    <SwipeRow key={mapId} name={accessKey} right={[{ text: t('delete'), type: 'delete', onPress: () => oneAtATime(() => remove(mapId)) }]}>
      <ListSettingItem
        title={accessKey}
        value={t(accessToken ? 'authorized' : 'unauthorized')}
        onPress={() => goTo(accessToken ? 'YsDeviceList' : 'YsAuthAddView', { mapId })}
      />
    </SwipeRow>
  ));
  return (
    <CloudPage
      list={list}
      caption={null}
      rows={rows}
      buttons={<Button label={t('add_new_auth')} onPress={() => goTo('YsAuthAddView', {})} />}
    />
  );
}
