import { buildPhones } from './phones';
import { buildWeb } from './web';

async function build() {
  console.log(`web: ${await buildWeb('release')}`);
  console.log(`android, ios: ${await buildPhones('release')}`);
}

void build();
