import { ROOT } from './address.web';
import type { Bridges } from './bridges';
import { themeStandIn } from './themeStandIn';

const leaveSecondWindow = () => location.replace(ROOT);

const standIns: Partial<Bridges> = {
  LoginBridge: themeStandIn,
  ActivityBridge: { finishWidgetConfigureActivity: leaveSecondWindow, finishDoorAccessConfigActivity: leaveSecondWindow },
};

export const bridge = <Name extends keyof Bridges>(name: Name): Bridges[Name] | undefined => standIns[name];
