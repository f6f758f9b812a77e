export type LanResponse = { status: number; body: string };

const STATUS = Symbol('status');

const asText = (body: object | string) => (typeof body === 'string' ? body : JSON.stringify(body));

/** A handler's answer with another HTTP status than 200. */
export const withStatus = (status: number, body: object | string = '') => ({ [STATUS]: status, body: asText(body) });

const hasStatus = (answer: object | string): answer is ReturnType<typeof withStatus> => typeof answer === 'object' && STATUS in answer;

export const responseOf = (answer: object | string): LanResponse =>
  hasStatus(answer) ? { status: answer[STATUS], body: answer.body } : { status: 200, body: asText(answer) };
