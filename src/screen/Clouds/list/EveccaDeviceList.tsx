import { useNavigation } from '@react-navigation/native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { pushAndWait } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { confirmRevoke } from '../questions';
import { isAuthSuccess } from '../signIn/results';
import { CloudPage } from './CloudPage';
import { CloudRow } from './CloudRow';
import { useCloudList } from './useCloudList';

/** It opens the sign-in page whenever the service asks for one. So it must not reload on return: nobody could leave that page. */
export function EveccaDeviceList({ urlPrefix }: { urlPrefix: string }) {
  const t = useText();
  const navigation = useNavigation();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const list = useCloudList((init) => ServiceApi.getDevices({ init }), {
    onReturn: false,
    onAnswer(answer) {
      if (answer.needAuth && navigation.isFocused()) void authorise();
    },
  });
  const { lst = [], needAuth, authUrl } = list.data ?? { needAuth: true };

  async function authorise() {
    if (!authUrl) return toast(t('combined_auth_failed'));
    if (await askScreen('ThirdCloudDeviceAuthLoginScreen', { title: t('auth'), url: authUrl }, { accepts: isAuthSuccess }))
      void list.resync();
  }

  async function revoke() {
    if (!(await confirmRevoke()) || !(await isAccepted(ServiceApi.cancelAuth()))) return;
    toast(t('cancel_success'));
    leave();
  }

  async function register(uuid: string) {
    if (await pushAndWait('ThirdCloudDeviceSetScreen', { urlPrefix, uuid })) list.reload();
  }

  if (!list.isLoaded && list.loading) return <CommonListLoading />;
  return (
    <CloudPage
      list={list}
      needAuth={needAuth}
      rows={lst.map(({ uuid, name, online, homeStructName }) => (
        <CloudRow key={uuid} name={name} online={online} room={homeStructName} onPress={() => void register(uuid)} />
      ))}
      buttons={
        needAuth ? (
          <Button label={t('auth')} onPress={() => void authorise()} />
        ) : (
          <Button kind="quiet" label={t('combined_cancel_auth')} onPress={() => oneAtATime(revoke)} />
        )
      }
    />
  );
}
