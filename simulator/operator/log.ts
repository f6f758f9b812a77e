export type LogEntry = { id: number; at: number; kind: string; [content: string]: unknown };

const KEPT = 1000;
const LONGEST_TEXT = 500;
const SECRET = /password|passwd|psk|appKey|^session$|passcode|tempKey|pwd|token|secret|nonce|networkKey|authCode|^code$/i;

/** Names that are harmless elsewhere. */
const secretAt: Record<string, string> = {
  '/device/downHttpCmd': 'body',
  '/login/loginByCode': 'bindKey',
  '/member/bindThirdUser': 'bindKey',
  '/auth/addFamilyMemberById': 'id',
};

/** A copy that may be shown: secrets hidden, files and long texts cut. */
export function withoutSecrets(value: unknown, path = ''): unknown {
  if (typeof value === 'string') return value.length > LONGEST_TEXT ? `${value.slice(0, LONGEST_TEXT)}…` : value;
  if (value instanceof Uint8Array) return `${value.length} bytes`;
  if (Array.isArray(value)) return value.map((each) => withoutSecrets(each, path));
  if (typeof value !== 'object' || !value) return value;
  // A property or function is sent as a pair, such as { key: 'login_pwd', val: '...' }.
  const isSecretPair = Object.entries(value).some(
    ([name, each]) => /^(key|funNo)$/.test(name) && typeof each === 'string' && SECRET.test(each),
  );
  const isSecret = (name: string) => SECRET.test(name) || secretAt[path] === name || (isSecretPair && /^(val|value|funVal)$/.test(name));
  return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, isSecret(name) ? '•••' : withoutSecrets(each, path)]));
}

/** What arrived lately, newest last. */
export function makeLog() {
  const entries: LogEntry[] = [];
  let lastId = 0;
  return {
    entries,
    /** Gives the entry, so that its outcome can be added later. */
    add(kind: string, content: object) {
      const entry: LogEntry = { ...content, id: ++lastId, at: Date.now(), kind };
      if (entries.push(entry) > KEPT) entries.shift();
      return entry;
    },
  };
}
