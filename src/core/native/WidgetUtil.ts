import type { WidgetKind } from '#/screen/Widgets/config';
import { app } from '../app';

const widgets = () => (app.os === 'android' ? app.bridge('WidgetBridge') : undefined);

/** Writes to Android's system log. `details` must never contain a token: use `loginDetails`. */
export function logWidgetDiagnostic(level: 'log' | 'warn' | 'error', event: string, details: object) {
  if (app.os !== 'android') return;
  try {
    app.bridge('LogBridge')?.[level]?.('WidgetLoginSync', `[${event}] ${JSON.stringify(details)}`);
  } catch (error) {
    console.warn(`"${event}" could not be logged.`, error);
  }
}

export const loginDetails = (token: string, memberId: string) => ({ tokenPresent: !!token, memberIdPresent: !!memberId, memberId });

export function failureDetails(error: unknown) {
  const { message, code } = (error ?? {}) as { message?: string; code?: string };
  return { message, code };
}

/** Android's home-screen widgets, which send their own requests to the service. */
export const WidgetUtil = {
  getWidgetConfig: async (widgetId: number, kind: WidgetKind) => (await widgets()?.getWidgetConfig?.(widgetId, kind)) ?? undefined,

  updateWidgetConfig: async (widgetId: number, kind: WidgetKind, config: string | object) =>
    (await widgets()?.updateWidgetConfig?.(widgetId, kind, typeof config === 'string' ? config : JSON.stringify(config))) ?? false,

  async updateWidgetLoginState(token: string, memberId: string) {
    const event = 'WidgetUtil.updateWidgetLoginState';
    const bridge = widgets();
    if (!bridge?.updateWidgetLoginState) {
      logWidgetDiagnostic('warn', `${event}.skip`, { platform: app.os, hasWidgetBridge: !!bridge, hasUpdateWidgetLoginState: false });
      return false;
    }
    const login = loginDetails(token, memberId);
    logWidgetDiagnostic('log', `${event}.start`, { ...login, tokenLength: token.length });
    try {
      const result = await bridge.updateWidgetLoginState(token, memberId);
      logWidgetDiagnostic('log', `${event}.success`, { result, ...login });
      return result;
    } catch (error) {
      logWidgetDiagnostic('error', `${event}.failed`, { ...failureDetails(error), ...login });
      throw error;
    }
  },
};
