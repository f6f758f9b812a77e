import { generateKeyPairSync, sign, verify } from 'node:crypto';

type Claims = { sub: string; nonce: string; exp: number };

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Apple's side of a sign-in: identity tokens as signed JSON web tokens. */
export function makeApple() {
  const { privateKey, publicKey } = generateKeyPairSync('ed25519');
  const used = new Set<string>();
  return {
    identityToken(user: string, nonce: string) {
      const content = `${encode({ alg: 'EdDSA', typ: 'JWT' })}.${encode({ sub: user, nonce, exp: Math.floor(Date.now() / 1000) + 600 })}`;
      return `${content}.${sign(null, Buffer.from(content), privateKey).toString('base64url')}`;
    },

    /** Whether Apple signed this token for that user and nonce. A token proves it once. */
    proves(token: string, user: string, nonce: string) {
      const [head = '', claims = '', signature = ''] = token.split('.');
      if (!verify(null, Buffer.from(`${head}.${claims}`), publicKey, Buffer.from(signature, 'base64url'))) return false;
      const said = JSON.parse(Buffer.from(claims, 'base64url').toString()) as Claims;
      if (!nonce || said.nonce !== nonce || said.sub !== user || said.exp * 1000 < Date.now() || used.has(claims)) return false;
      used.add(claims);
      return true;
    },
  };
}
