import { NativeModules } from 'react-native';
import { themeStandIn } from './themeStandIn';

/** What the native side may offer, by name. A platform can lack a bridge, and a bridge an operation. */
export type Bridges = {
  LoginBridge: {
    saveToken?: (token: string) => void;
    saveMemberId?: (memberId: string) => void;
    saveHomeId?: (homeId: string) => void;
    getThemeMode?: (answer: (error: unknown, mode?: string) => void, fail: (error: unknown) => void) => void;
    saveThemeMode?: (mode: string) => void;
  };
  ActivityBridge: {
    changeTest?: (base: string) => void;
    /** Sends the native log of the last so many milliseconds to the service. */
    uploadLog?: (milliseconds: string) => void;
    /** Both end the second window: "1" saved, "0" not. */
    finishWidgetConfigureActivity?: (result: '0' | '1') => void;
    finishDoorAccessConfigActivity?: (result: '0' | '1') => void;
  };
  /** Searches the home network for local hosts until it is stopped; each answers with the event `hostSearch`. */
  HostBridge: {
    startGetHostIp?: (appId: string, phoneId: string, version: string, seconds: number, done: () => void, fail: () => void) => void;
    stopGetHostIp?: () => void;
  };
  WidgetBridge: {
    getWidgetConfig?: (widgetId: number, kind: string) => Promise<string | null>;
    updateWidgetConfig?: (widgetId: number, kind: string, config: string) => Promise<boolean>;
    updateWidgetLoginState?: (token: string, memberId: string) => Promise<boolean>;
  };
  WeChatBridge: {
    registerApp?: () => void;
    isWXAppInstalled?: () => Promise<boolean>;
    sendAuthRequest?: (appId: string, scope: string, state: string) => Promise<{ code?: string; state?: string }>;
  };
  LogBridge: Partial<Record<'log' | 'warn' | 'error', (tag: string, line: string) => void>>;
};

const standIns: Partial<Bridges> = { LoginBridge: themeStandIn };

export const bridge = <Name extends keyof Bridges>(name: Name): Bridges[Name] | undefined => NativeModules[name] ?? standIns[name];
