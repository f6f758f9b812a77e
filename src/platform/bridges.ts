import { NativeModules } from 'react-native';

/** What the native side may offer, by name. A platform can lack a bridge, and a bridge an operation. */
export type Bridges = {
  LoginBridge: {
    saveToken?: (token: string) => void;
    saveMemberId?: (memberId: string) => void;
    saveHomeId?: (homeId: string) => void;
  };
  ActivityBridge: { changeTest?: (base: string) => void };
  WidgetBridge: {
    getWidgetConfig?: (widgetId: number, kind: string) => Promise<string | null>;
    updateWidgetConfig?: (widgetId: number, kind: string, config: string) => Promise<boolean>;
    updateWidgetLoginState?: (token: string, memberId: string) => Promise<boolean>;
  };
  LogBridge: Partial<Record<'log' | 'warn' | 'error', (tag: string, line: string) => void>>;
};

export const bridge = <Name extends keyof Bridges>(name: Name): Bridges[Name] | undefined => NativeModules[name] ?? undefined;
