import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useChange } from '../requests';
import { authCodeIn } from './results';
import { SignInPage } from './SignInPage';

/** A sign-in that ends with a redirect. It needs the cloud screen's callback, so that no outside address can link a stranger's account. */
export default function TeslaAuthLoginScreen({ params: { url, onCode } }: { params: ParamsOf<'TeslaAuthLoginScreen'> }) {
  const leave = useLeave();
  const change = useChange();
  if (!url || typeof onCode !== 'function') return <CommonEmptyView />;

  const takeCode = (address: string) => {
    const code = authCodeIn(address, url);
    if (code) change(() => onCode(code).then(leave));
  };
  return <SignInPage incognito url={url} onLoaded={takeCode} />;
}
