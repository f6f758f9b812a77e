import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocketServer } from 'ws';
import { onBothPhones } from './app';

onBothPhones((app) => {
  test('a connection to the local host that is replaced before it stands is closed', async () => {
    const localHost = new WebSocketServer({ port: 0 });
    onTestFinished(() => localHost.close());
    const { port } = localHost.address() as AddressInfo;
    const { homeId } = app.home.world.homes[0]!;
    app.hardware.stores.get('settings')!.set(`hostControlStatus_${homeId}`, '1');

    const connected: unknown[] = [];
    localHost.on('connection', (socket) => connected.push(socket));
    await app.report(
      ['hostSearch', { homeId, ip: '127.0.0.1', port: String(port), token: 'token' }],
      ['netInfo.networkStatusDidChange', { type: 'wifi', isConnected: true, details: { ipAddress: '10.0.0.7' } }],
    );
    await expect.poll(() => connected.length).toBeGreaterThan(0);
    await expect.poll(() => localHost.clients.size).toBe(1);
  });
});
