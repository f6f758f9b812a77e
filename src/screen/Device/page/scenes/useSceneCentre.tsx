import { useState } from 'react';
import { BottomModal } from '#/common/overlay/BottomModal';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { usePageDevice } from '../context';
import { CommonSceneDialog } from './CommonSceneDialog';

/** The way to a device's scenes on a page without tabs: the words of the button that opens them, and their sheet. */
export function useSceneCentre() {
  const t = useText();
  const { uuid: deviceId, roomId } = usePageDevice();
  const [visible, setVisible] = useState(false);
  const { data = {} } = useLoad((options) => ServiceApi.getSceneListByDeviceId({ deviceId }, options), [deviceId], {
    shows: 'scenes',
    retries: true,
  });
  const enabled = [...(data.sceneList ?? []), ...(data.linkSceneList ?? [])].filter(({ sceneStatus }) => sceneStatus === 1);
  const title = t('场景中心');
  const close = () => setVisible(false);
  return {
    title,
    text: `${t('已启用')} ${enabled.length}`,
    open: () => setVisible(true),
    sheet: (
      <BottomModal name={title} visible={visible} contextHeight={1132} onClose={close}>
        <CommonSceneDialog sceneData={data} roomId={roomId} close={close} />
      </BottomModal>
    ),
  };
}
