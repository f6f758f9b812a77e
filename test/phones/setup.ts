import { buildPhones } from '../../tools/phones';

export async function setup() {
  await buildPhones('test');
}
