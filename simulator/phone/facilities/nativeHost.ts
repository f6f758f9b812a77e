import { text } from '../../cloud/handler';
import type { Behaviour } from '../facility';
import type { Phone } from '../phone';

/** The operator page sends a payload as JSON text, a test as an object. */
const parsed = (payload: unknown): unknown => (typeof payload === 'string' ? JSON.parse(payload || '{}') : payload);

/** What the app tells the native host without needing an answer from here, and any event from the host. */
export const nativeHost = {
  start: (phone: Phone): Behaviour => ({
    bridges: {
      LoginBridge: {
        saveToken: { args: 'token' },
        saveMemberId: { args: 'memberId' },
        saveHomeId: { args: 'homeId' },
        saveThemeMode: { args: 'mode' },
      },
      ActivityBridge: {
        changeTest: { args: 'base' },
        uploadLog: { args: 'milliseconds' },
        openMainActivity: {},
        finishDoorAccessConfigActivity: { args: 'result' },
      },
      HostBridge: { startGetHostIp: { args: 'appId phoneId version seconds' }, stopGetHostIp: {}, resetSocket: { only: 'ios' } },
      WeChatBridge: { registerApp: {}, shareToSession: { args: 'page' }, shareToTimeline: { args: 'page' } },
    },
    actions: {
      event: {
        label: 'Send native event',
        fields: ['name', 'payload'],
        run: ({ name, payload }) => phone.sendEvent(text(name), parsed(payload)),
      },
    },
  }),
};
