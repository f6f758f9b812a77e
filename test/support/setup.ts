import { buildWeb } from '../../tools/web';

export default async function setup() {
  await buildWeb();
}
