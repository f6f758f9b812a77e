import { exportApp } from './expo';
import { buildWeb, treeShaking } from './web';

async function build() {
  console.log(`web: ${await buildWeb('release')}`);
  for (const platform of ['android', 'ios'] as const) {
    await exportApp(platform, `dist/${platform}`, treeShaking);
    console.log(`${platform}: dist/${platform}`);
  }
}

void build();
