import { useEffect, useState } from 'react';
import { expect, test } from 'vitest';
import { lampOf, liveHome, livePhone, soon } from '../channel/testing';
import { mount } from '../testing/mount';

test('a value that returns because the home has refused its successor is no news', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { useFunChange } = await import('./useFunChange');
  const { deviceId, values } = lampOf(home.family);
  const heard: string[] = [];
  const hook = mount(() => {
    const [listens, setListens] = useState(false);
    useFunChange(deviceId, 'bright', (value) => heard.push(value));
    useEffect(() => setListens(true), []);
    return listens;
  }, undefined);
  await soon(hook.latest).toBe(true);

  home.simulation.activity.echo.next = [{ errorMsg: 'Jammed' }];
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await soon(() => heard).toEqual(['3']);
  await soon(() => phone.getCurFunVal(deviceId, 'bright')).toBe(values.bright);
  await home.value({ deviceId, funNo: 'bright', funVal: '77' });
  await soon(() => heard.at(-1)).toBe('77');
  expect(heard).toEqual(['3', '77']);
  hook.unmount();
});
