import { DeviceEventEmitter } from 'react-native';
import type { FromPage, PhoneAtStart, ToPage } from '../../../simulator/phone/messages';
import type { PhoneState } from '../../../simulator/phone/state';
import { showNativePage } from './nativePage.web';

const RECONNECT_MS = 1000;

export type Link = { call: (bridge: string, operation: string, args: unknown[]) => Promise<unknown> };

/** Keeps `phone.state` current, passes native events on to the app, and carries its bridge calls to the simulated home in order. */
export function openLink(phone: PhoneAtStart, onChange: (before: PhoneState) => void) {
  const results = new Map<number, { resolve: (value: unknown) => void; reject: (error: Error) => void }>();
  /** The arguments of calls that have callbacks, which may be called long after the result. */
  const withCallbacks = new Map<number, unknown[]>();
  const unsent: string[] = [];
  let socket: WebSocket;
  let lastId = 0;

  function send(message: FromPage) {
    if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(message));
    else unsent.push(JSON.stringify(message));
  }

  function receive(message: ToPage) {
    if (message.kind === 'result') {
      const { id, value, error } = message;
      if (error) results.get(id)?.reject(Object.assign(new Error(), error));
      else results.get(id)?.resolve(value);
      return void results.delete(id);
    }
    if (message.kind === 'page') return showNativePage(message.title, message.fields);
    if (message.kind === 'callback') {
      const callback = withCallbacks.get(message.id)?.[message.index];
      if (typeof callback === 'function') callback(...message.args);
      return;
    }
    // No app meets another operating system while it runs, so it is loaded anew.
    if (message.kind === 'state' && message.state.os !== phone.state.os) {
      socket.onmessage = null;
      return location.reload();
    }
    phone.seen = message.number;
    if (message.kind === 'event') DeviceEventEmitter.emit(message.name, message.payload);
    else {
      const before = phone.state;
      phone.state = message.state;
      onChange(before);
    }
    send({ kind: 'seen', number: message.number });
  }

  const call: Link['call'] = (bridge, operation, args) =>
    new Promise((resolve, reject) => {
      const id = ++lastId;
      const callbacks = args.flatMap((value, index) => (typeof value === 'function' ? index : []));
      results.set(id, { resolve, reject });
      if (callbacks.length > 0) withCallbacks.set(id, args);
      send({ kind: 'call', id, bridge, operation, args, callbacks });
    });

  return new Promise<Link>(function connect(opened) {
    socket = new WebSocket(`${location.origin.replace('http', 'ws')}/outside/phone?seen=${phone.seen}`);
    socket.onopen = () => {
      for (const frame of unsent.splice(0)) socket.send(frame);
      opened({ call });
    };
    socket.onmessage = ({ data }: MessageEvent<string>) => receive(JSON.parse(data) as ToPage);
    socket.onclose = () => setTimeout(() => connect(opened), RECONNECT_MS);
  });
}
