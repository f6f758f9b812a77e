import { app } from '../app';
import { failureDetails, loginDetails, logWidgetDiagnostic, WidgetUtil } from '../native/WidgetUtil';

/** Passes the login to the native side and the widgets. Nobody waits for them: they may fail, or never answer. */
export function syncLoginStateToNative(token: string, memberId: string, source: 'initNativeStorage' | 'setToken' | 'setMemberId') {
  const event = 'StorageUtil.syncLoginStateToNative';
  const details = { source, ...loginDetails(token, memberId) };
  const login = app.bridge('LoginBridge');
  logWidgetDiagnostic('log', `${event}.start`, { ...details, tokenLength: token.length, hasLoginBridge: !!login });
  try {
    login?.saveToken?.(token);
    login?.saveMemberId?.(memberId);
  } catch {
    console.warn('The native side did not take the login.');
  }
  void WidgetUtil.updateWidgetLoginState(token, memberId)
    .catch((error: unknown) => {
      logWidgetDiagnostic('error', `${event}.widgetFailed`, { ...details, ...failureDetails(error) });
      return false;
    })
    .then((widgetResult) => logWidgetDiagnostic('log', `${event}.finish`, { ...details, widgetResult }));
}
