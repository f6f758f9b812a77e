import { once } from 'node:events';
import { createServer, type AddressInfo } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { openHome } from '../simulator/main';
import { forWeb, startExpo } from './expo';
import { proxyPhone } from './metroProxy';
import { layOutPictures } from './web';

async function freePort() {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  await once(server.close(), 'close');
  return port;
}

async function develop() {
  layOutPictures();
  const port = await freePort();
  // With CI set, Metro would not watch the sources; headless, it fetches no debugger for phones.
  const env = { ...forWeb, CI: '0', EXPO_UNSTABLE_HEADLESS: '1' };
  const metro = startExpo(['start', '--localhost', '--port', String(port)], env, ['ignore', 'inherit', 'inherit']);
  metro.on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => metro.kill());
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

  while (!(await fetch(`http://localhost:${port}/status`).catch(() => undefined))) await pause(200);
  await openHome(proxyPhone(port));
}

void develop();
