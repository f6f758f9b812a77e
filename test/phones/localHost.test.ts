import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocketServer } from 'ws';
import { onBothPhones } from './app';

const answers: Record<string, object> = {
  reg: { cmd: 'regResult', result: 'success' },
  syncDevStatus: { cmd: 'syncDevStatusResult', devStatus: [] },
};

onBothPhones((app) => {
  /** Starts a local host. Gives what the phone's search reports of it, and the connections that were ever made. */
  function startLocalHost() {
    const server = new WebSocketServer({ port: 0 });
    onTestFinished(() => {
      server.clients.forEach((socket) => socket.terminate());
      server.close();
    });
    const connected: unknown[] = [];
    server.on('connection', (socket) => {
      connected.push(socket);
      socket.on('message', (frame: Buffer) => socket.send(JSON.stringify(answers[JSON.parse(String(frame)).cmd])));
    });
    const { port } = server.address() as AddressInfo;
    const { homeId } = app.home.world.homes[0]!;
    app.hardware.stores.get('settings')!.set(`hostControlStatus_${homeId}`, '1');
    return { server, connected, found: ['hostSearch', { homeId, ip: '127.0.0.1', port: String(port), token: 'token' }] as const };
  }

  test('a connection to the local host that is replaced before it stands is closed', async () => {
    const { server, connected, found } = startLocalHost();
    await app.report(
      [...found],
      ['netInfo.networkStatusDidChange', { type: 'wifi', isConnected: true, details: { ipAddress: '10.0.0.7' } }],
    );
    await expect.poll(() => connected.length).toBeGreaterThan(0);
    await expect.poll(() => server.clients.size).toBe(1);
  });

  test("one that stands is kept on mobile data, which Android takes when the home's internet fails", async () => {
    const { connected, found } = startLocalHost();
    await app.open('SystemSettingScreen');
    await app.report([...found]);
    await app.see('Local control (Connected)');
    await app.report(['netInfo.networkStatusDidChange', { type: 'cellular', isConnected: true, details: {} }]);
    await app.see('Local control (Connected)');
    expect(connected).toHaveLength(1);
  });
});
