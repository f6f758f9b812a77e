import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';

export const voice: Handlers<'voice'> = {
  getCoopAuthUsers: (_, { account }) => account.coopUsers ?? [],

  modifyCoopAuthUserName({ id, name }, { account }) {
    const user = account.coopUsers?.find((each) => each.id === id);
    if (!user?.canModifyName || !name.trim()) refuse('This name cannot be changed.', '该名称不可修改');
    user.name = name.trim();
  },
};
