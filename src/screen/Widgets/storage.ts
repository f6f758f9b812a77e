// The native widget bridge keeps the records. The app keeps no copy.
import { fetchMember } from '#/core/account/member';
import { getMemberId } from '#/core/account/session';
import { WidgetUtil } from '#/core/native/WidgetUtil';
import { bridge } from '#/platform/bridges';
import { storedConfig, widgetIdOf, type WidgetConfig, type WidgetFields, type WidgetKind, type WidgetParams } from './config';

/** Empty when it is neither stored nor can be fetched. */
async function findMemberId() {
  if (!getMemberId()) await fetchMember();
  return getMemberId();
}

/** Adds the stored record, unless the native host has handed it over. A failed read counts as an unconfigured widget. */
export async function withStoredConfig(params: WidgetParams, kind: WidgetKind): Promise<WidgetParams> {
  const id = widgetIdOf(params);
  if (params.configJson || !id) return params;
  return { ...params, configJson: await WidgetUtil.getWidgetConfig(id, kind).catch(() => undefined) };
}

/** The stored record, or an empty one when another account has made it. */
export async function ownConfig(params: WidgetParams): Promise<WidgetConfig> {
  const config = storedConfig(params);
  const memberId = typeof config.memberId === 'string' && config.memberId ? await findMemberId() : '';
  return memberId && memberId !== config.memberId ? {} : config;
}

/** Writes these fields over the stored record, and says whether the bridge has taken it. */
export async function saveWidgetConfig(params: WidgetParams, kind: WidgetKind, fields: WidgetFields) {
  const id = widgetIdOf(params);
  if (!id) return false;
  const memberId = await findMemberId();
  if (!memberId) return false;
  return WidgetUtil.updateWidgetConfig(id, kind, { ...storedConfig(params), ...fields, memberId }).catch(() => false);
}

/** Call it last: nothing may run once the window is told to end. */
export function finishConfigureActivity(saved = false) {
  bridge('ActivityBridge')?.finishWidgetConfigureActivity?.(saved ? '1' : '0');
}
