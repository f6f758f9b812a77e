import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { authCodeIn } from './results';
import { SignInPage } from './SignInPage';

/** A sign-in that ends with a redirect. No link opens it, so that no outside address can link a stranger's account. */
export default function TeslaAuthLoginScreen({ params: { url } }: { params: ParamsOf<'TeslaAuthLoginScreen'> }) {
  const answer = useAnswer<'TeslaAuthLoginScreen'>();
  function takeCode(address: string) {
    const code = authCodeIn(address, url);
    if (code) void answer(code);
  }
  return <SignInPage url={url} onLoaded={takeCode} />;
}
