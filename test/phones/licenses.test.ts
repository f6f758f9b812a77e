import { expect, test } from 'vitest';
import { dependencies } from '../../package.json';
import { licensesOf } from '../../tools/licenses';
import { contentsOfPhone, phoneSystems } from '../../tools/phones';

/** The first four are for the browser, the last one only patches the others. */
const notOnPhones = ['lottie-web', 'modern-screenshot', 'react-dom', 'react-native-web', 'patch-package'];

const once = process.env.PHONE === 'android';

test.runIf(once)('the app has the licences of all its libraries, also of those that bring only a native half', () => {
  const licenses = licensesOf(phoneSystems.flatMap((os) => contentsOfPhone('test', os)));
  const missing = Object.entries(dependencies).filter(([name, version]) => !licenses.includes(`\n${name} ${version}\n`));
  expect(missing.map(([name]) => name).sort()).toEqual(notOnPhones.sort());
});
