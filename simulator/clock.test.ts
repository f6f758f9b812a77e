import { expect, test } from 'vitest';
import { control } from './device/control';
import { testHome } from './testing';
import { now } from './world';

test('moving the clock runs the timers on the way, each at its own time, and brings later ones nearer', async () => {
  const { simulation, world, post } = await testHome();
  const start = now(world);
  const seen: string[] = [];
  const note = (name: string) => () => seen.push(`${name} ${Math.round((now(world) - start) / 60_000)}`);
  simulation.after(180_000, note('third'));
  simulation.after(60_000, () => simulation.after(60_000, note('second')));
  simulation.after(60_000, note('first'));
  simulation.after(90_000, note('cancelled'))();
  simulation.after(600_200, note('later'));

  simulation.advanceClock(600_000);
  expect(seen).toEqual(['first 1', 'second 2', 'third 3']);
  await expect.poll(() => seen.at(-1), { timeout: 5000 }).toBe('later 10');
  expect((await post('/operator/clock', { advanceMs: -1 })).status).toBe(400);
});

test('the operator moves the clock, and a curtain has travelled', async () => {
  const { simulation, world, post } = await testHome();
  const home = world.homes[0]!;
  const curtain = home.devices.find(({ name }) => name === 'Curtains')!;
  control(simulation, home, curtain.deviceId, 'position', '100');
  await post('/operator/clock', { advanceMs: 10_000 });
  expect(curtain.values.position).toBe('100');
});
