import { ServiceApi } from '#/core/request/ServiceApi';
import type { LearnedFunction } from '#/service/studyDevice';

/** The code of a key that was just saved. When the service doesn't tell it, it is that of the last key with this name, stored without the spaces around it. */
export async function codeOf(saved: LearnedFunction, { deviceId, funName }: { deviceId: string; funName: string }) {
  if (saved.funVal) return saved.funVal;
  const { list = [] } = await ServiceApi.getCommonFunList({ deviceId }, { silent: true });
  return list.filter((key) => key.funName?.trim() === funName.trim()).at(-1)?.funVal ?? '';
}
