import { useNavigation } from '@react-navigation/native';
import { toast } from '#/common/ask/toast';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goTo, topRoute } from '#/navigation/goTo';
import { isAuthSuccess } from './results';

/** Gives the function that opens a cloud's sign-in page. Without an address it asks the service for one. */
export function useCloudAuth(urlPrefix: string) {
  const navigation = useNavigation();
  const alone = useOneAtATime();

  async function open(knownUrl: string | undefined, onSuccess: () => unknown) {
    const url = knownUrl || (await ServiceApi.getAuthRedirectUri({ urlPrefix }));
    if (!url) return toast(textNow('combined_auth_failed'));
    // The user may have moved on during a slow request.
    if (!navigation.isFocused() && topRoute()?.name !== 'ThirdCloudDeviceAuthLoginScreen') return;
    const page = { title: textNow('login_auth'), url };
    if (urlPrefix === 'tesla') goTo('TeslaAuthLoginScreen', { ...page, onCode: (code) => ServiceApi.initTeslaToken({ code }) });
    else goTo('ThirdCloudDeviceAuthLoginScreen', { ...page, onMessage: (message) => isAuthSuccess(message) && onSuccess() });
  }

  return (knownUrl: string | undefined, onSuccess: () => unknown) => alone(() => isAccepted(open(knownUrl, onSuccess)));
}
