import { createMMKV } from 'react-native-mmkv';
import type { Store } from '#/core/host';

export const store: Store = createMMKV({ id: 'settings' });
export const cacheStore: Store = createMMKV({ id: 'copies' });
