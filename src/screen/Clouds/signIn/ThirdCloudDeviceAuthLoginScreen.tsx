import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { SignInPage } from './SignInPage';

export default function ThirdCloudDeviceAuthLoginScreen({
  params: { url, onMessage },
}: {
  params: ParamsOf<'ThirdCloudDeviceAuthLoginScreen'>;
}) {
  const leave = useLeave();
  // A link can bring any text in place of the callback.
  return <SignInPage url={url} onMessage={(message) => typeof onMessage === 'function' && onMessage(message, leave)} />;
}
