import type { PhoneSystem } from '../../../tools/phones';
import { stubModule } from './engine';
import type { Fabric } from './fabric';
import { flatten } from './views';

/** Takes pictures of views. Android draws them without the graphics processor, where the picture library keeps what it has downloaded. */
export const createViewShot = (os: PhoneSystem, fabric: Fabric) =>
  stubModule({
    async captureRef(tag: number) {
      const parts = flatten(fabric.byTag(tag)!);
      const unreachable = parts.some(({ type, fiber }) => {
        const { source } = fiber?.stateNode.canonical?.currentProps ?? {};
        return type.includes('ExpoImage') && JSON.stringify(source ?? '').includes('http');
      });
      if (os === 'android' && unreachable) throw new Error("Software rendering doesn't support hardware bitmaps");
      return 'file:///cache/picture.png';
    },
  });
