// A panel's own client for the cloud service. Unlike the app's, it shows no toast and rejects with every failure.
import { serviceBase } from '#/core/request/client';
import { asText, HttpError, requestText, type Fields, type RequestOptions } from '#/core/request/http';
import { device } from '#/service/device';
import { main } from '#/service/main';
import { tryParseJson } from './values';

type Config = { params?: Fields };

let isReady = false;

async function send(path: string, ask: RequestOptions) {
  const fields = isReady ? Object.entries(Http.header) : [];
  if (isReady && fields.length === 0) return Promise.reject('header is empty');
  try {
    const headers = Object.fromEntries(fields.map(([name, value]) => [name, asText(value)]));
    const body = await requestText(`${serviceBase()}/${path.replace(/^\//, '')}`, { ...ask, headers });
    const data = body ? tryParseJson(body, body) : undefined;
    return isReady ? data : { data };
  } catch (error) {
    if (isReady && error instanceof HttpError && error.status === 401) Http.header = {};
    throw error;
  }
}

const header: Record<string, unknown> = {
  homeId: process.env.EXPO_PUBLIC_PANEL_HOME_ID ?? '',
  token: process.env.EXPO_PUBLIC_PANEL_TOKEN ?? '',
  appType: 0,
  version: '2.0.0',
};

export const Http = {
  /** A 401 empties it, and no request leaves until it has fields again. */
  header,
  setHeader(fields: object) {
    Http.header = { ...Http.header, ...fields };
  },
  /** From now on requests carry the headers and resolve with the body. Before, they resolve with `{ data }`. */
  init() {
    isReady = true;
  },
  httpClient: {
    get: (path: string, { params }: Config = {}) => send(path, { query: params }),
    post: (path: string, body?: unknown, { params }: Config = {}) => send(path, { method: 'POST', json: body, query: params }),
  },
};

export const getDevicePageInfo = (deviceId: string) => Http.httpClient.get(device.getDeviceDetail.path, { params: { deviceId } });
export const getMainPageInfo = () => Http.httpClient.get(main.getMainPage.path);

export const getSuccessReturnValue = <T>(obj: T) => ({ code: '200', obj });
export const getErrorReturnValue = (code: string, msg?: string, error?: unknown) => ({ code, msg, error });
