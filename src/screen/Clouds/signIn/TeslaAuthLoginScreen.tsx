import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { isAccepted } from '#/core/request/accepted';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { authCodeIn } from './results';
import { SignInPage } from './SignInPage';

/** A sign-in that ends with a redirect. It needs the cloud screen's callback, so that no outside address can link a stranger's account. */
export default function TeslaAuthLoginScreen({ params: { url, onCode } }: { params: ParamsOf<'TeslaAuthLoginScreen'> }) {
  const leave = useLeave();
  const alone = useOneAtATime();
  if (!url || typeof onCode !== 'function') return <CommonEmptyView />;

  const link = async (code: string) => (await isAccepted(onCode(code))) && leave();
  const takeCode = (address: string) => {
    const code = authCodeIn(address, url);
    if (code) alone(() => link(code));
  };
  return <SignInPage incognito url={url} onLoaded={takeCode} />;
}
