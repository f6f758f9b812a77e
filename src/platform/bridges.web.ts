import { ROOT } from './address.web';
import type { Bridges } from './bridges';
import { hostSearchStandIn } from './hostSearch.web';
import { themeStandIn } from './themeStandIn';

const leaveSecondWindow = () => location.replace(ROOT);

const standIns: Partial<Bridges> = {
  LoginBridge: themeStandIn,
  HostBridge: hostSearchStandIn,
  ActivityBridge: { finishWidgetConfigureActivity: leaveSecondWindow, finishDoorAccessConfigActivity: leaveSecondWindow },
};

export const bridge = <Name extends keyof Bridges>(name: Name): Bridges[Name] | undefined => standIns[name];
