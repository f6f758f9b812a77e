import { ROOT } from './address.web';
import type { Bridges } from './bridges';
import { hostSearchStandIn } from './hostSearch.web';
import { link, phone } from './simulated/phone.web';
import { themeStandIn } from './themeStandIn';

// The call reaches the simulated phone first.
const leaveSecondWindow = () => void Promise.resolve(link).then(() => location.replace(ROOT));

/** What is done in the page itself, also without a simulated phone. */
const standIns: Partial<Bridges> = {
  LoginBridge: { ...themeStandIn },
  HostBridge: { ...hostSearchStandIn },
  ActivityBridge: { finishWidgetConfigureActivity: leaveSecondWindow, finishDoorAccessConfigActivity: leaveSecondWindow },
};

// The simulated phone says which operations it has. It logs each call, and answers those that the page doesn't.
const byName: Record<string, Record<string, unknown>> = standIns;
for (const [name, operations] of Object.entries(phone?.bridges ?? {})) {
  const standIn = (byName[name] ??= {});
  for (const operation of operations) {
    const inPage = standIn[operation];
    standIn[operation] = (...args: unknown[]): unknown => {
      const result = link?.then(({ call }) => call(name, operation, args));
      return typeof inPage === 'function' ? inPage(...args) : result;
    };
  }
}

export const bridge = <Name extends keyof Bridges>(name: Name): Bridges[Name] | undefined => standIns[name];
