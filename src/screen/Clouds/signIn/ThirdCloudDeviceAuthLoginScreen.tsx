import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { SignInPage } from './SignInPage';

export default function ThirdCloudDeviceAuthLoginScreen({ params: { url } }: { params: ParamsOf<'ThirdCloudDeviceAuthLoginScreen'> }) {
  const answer = useAnswer<'ThirdCloudDeviceAuthLoginScreen'>();
  return <SignInPage url={url} onMessage={(message) => void answer(message)} />;
}
