import { checkParseJson } from '#/core/format/check';
import { encode } from '#/core/request/http';
import type { OpenPanel } from '#/service/panel.types';

export type ScannedCode =
  | { kind: 'webLogin' | 'webPage' | 'text' }
  /** Without `panel` the text names none that could be started. */
  | { kind: 'panel'; panel?: OpenPanel }
  | { kind: 'invitation'; code: string };

const INVITATION = 'vq://invite_family_member';

/** What a QR code's text stands for. Only a URL that is exactly `loginPage` up to its query counts as the web login. */
export function readCode(text: string, loginPage: string): ScannedCode {
  if (text.startsWith('http')) return { kind: text.split('?')[0] === loginPage ? 'webLogin' : 'webPage' };
  if (text.includes('panelId')) return { kind: 'panel', panel: readPanel(text) };
  if (text.startsWith(INVITATION)) return { kind: 'invitation', code: text.slice(text.indexOf('/', 'vq://'.length) + 1) };
  return { kind: 'text' };
}

const plainText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

function readPanel(text: string) {
  const fields = checkParseJson(text);
  const panelId = plainText(fields.panelId);
  // The loader names a folder after the id.
  return /^[\w-][\w.-]*$/.test(panelId) ? { ...fields, panelId, panelName: plainText(fields.panelName) } : undefined;
}

/** Adds fields to a URL's query, whether or not it has one, and keeps its fragment. */
export function withQuery(url: string, fields: Record<string, string>) {
  const [page = '', ...fragment] = url.split('#');
  return [`${page}${page.includes('?') ? '&' : '?'}${encode(fields)}`, ...fragment].join('#');
}
