import { createMMKV } from 'react-native-mmkv';
import type { Store } from '#/core/app';

export const store: Store = createMMKV({ id: 'settings' });
export const cacheStore: Store = createMMKV({ id: 'copies' });
