import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { PopupFooter } from '#/common/button/PopupFooter';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { NetworkList } from './NetworkList';

/** Brings a new gateway into one of the home's Thread networks. */
export default function ConfigThreadNetwork({ params }: { params: ParamsOf<'ConfigThreadNetwork'> }) {
  const t = useText();
  const navigation = useNavigation();
  const oneAtATime = useOneAtATime();
  const [netId, setNetId] = useState('');
  const skip = () => goTo('WirelessDeviceListScreen');

  async function join() {
    if (!netId) return systemAlert({ title: t('提示'), content: t('select_network'), onlyOneButton: true, cancelText: t('ok1') });
    const hasJoined = await ServiceApi.joinNetwork({ deviceId: params.sn ?? '', netId }, { loading: true }).then(
      () => true,
      () => false,
    );
    if (!hasJoined) return undefined;
    toast(t('配置成功'));
    // Leaves time to read the toast.
    return new Promise<void>((done) => {
      setTimeout(() => done(navigation.isFocused() ? skip() : undefined), 1000);
    });
  }

  return (
    <BasePage bottomSafe headerTitle={t('网络管理')}>
      <NetworkList chosen={netId} onChoose={setNetId} />
      <PopupFooter type="double" cancelText={t('跳过')} cancelPress={skip} okPress={() => oneAtATime(join)} />
    </BasePage>
  );
}
