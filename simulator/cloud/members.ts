import { membershipOf, type Home } from '../world';
import { refuse } from './refuse';

export const memberOf = (home: Home, memberId: string) =>
  membershipOf(home, memberId) ?? refuse('This person is not a member of the home.', '该用户不是家庭成员');

/** A member whom an administrator may change or remove: anybody but the creator. */
export const managedMember = (home: Home, memberId: string) =>
  memberId === home.ownerId
    ? refuse('The creator of the home cannot be changed or removed.', '不能修改或移除家庭创建者')
    : memberOf(home, memberId);
