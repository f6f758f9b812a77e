export class Refusal extends Error {
  constructor(
    readonly english: string,
    readonly chinese: string,
    readonly status = 200,
  ) {
    super(english);
  }
}

/** Ends a handler: the app gets a failure with this message. */
export function refuse(english: string, chinese: string): never {
  throw new Refusal(english, chinese);
}

export function unauthorized(): never {
  throw new Refusal('Your sign-in has expired. Please sign in again.', '登录已过期，请重新登录', 401);
}
