import { randomBytes, scryptSync } from 'node:crypto';

/** The cost is low because every test makes a world of its own. */
export const hashPassword = (password: string, salt = randomBytes(8).toString('hex')) =>
  `${salt}:${scryptSync(password, salt, 32, { N: 256 }).toString('hex')}`;

export const isPassword = (password: string, hash: string) => hashPassword(password, hash.split(':')[0]) === hash;
