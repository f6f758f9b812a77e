import { createMMKV } from 'react-native-mmkv';
import type { Store } from '#/core/host';

export const store: Store = createMMKV({ id: 'settings' });
export const copiesStore: Store = createMMKV({ id: 'copies' });
