import { useNavigation } from '@react-navigation/native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { goTo, topRoute } from '#/navigation/goTo';
import { isAuthSuccess } from './results';

/** Gives the function that opens a cloud's sign-in page. Without an address it asks the service for one. */
export function useCloudAuth(urlPrefix: string) {
  const navigation = useNavigation();
  const oneAtATime = useOneAtATime();

  /** The user closes the page, which may report several times. */
  function keepOpen(message: string, onSuccess: () => unknown) {
    if (isAuthSuccess(message)) onSuccess();
    return false;
  }

  async function open(knownUrl: string | undefined, onSuccess: () => unknown) {
    const url = knownUrl || (await ServiceApi.getAuthRedirectUri({ urlPrefix }));
    if (!url) return toast(textNow('combined_auth_failed'));
    const page = { title: textNow('login_auth'), url };
    if (topRoute()?.name === 'ThirdCloudDeviceAuthLoginScreen') return goTo('ThirdCloudDeviceAuthLoginScreen', page);
    // The user may have moved on during a slow request.
    if (!navigation.isFocused()) return;
    if (urlPrefix === 'tesla')
      void askScreen('TeslaAuthLoginScreen', page, { accepts: (code) => isAccepted(ServiceApi.initTeslaToken({ code })) });
    else void askScreen('ThirdCloudDeviceAuthLoginScreen', page, { accepts: (message) => keepOpen(message, onSuccess) });
  }

  return (knownUrl: string | undefined, onSuccess: () => unknown) => oneAtATime(() => isAccepted(open(knownUrl, onSuccess)));
}
