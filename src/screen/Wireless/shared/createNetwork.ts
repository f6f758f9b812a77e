import { createNamed } from '#/common/overlay/createNamed';
import { isEditRefused } from '#/core/home/rights';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, type TextKey } from '#/locales/text';

async function listNetworks(options: CallOptions) {
  const { list = [] } = await ServiceApi.getNetList({}, options);
  return list.map(({ netId, name }) => ({ id: netId, name }));
}

/** Whether the user has made a new Thread network. */
export async function createNetwork(title: TextKey = '新建网络') {
  if (isEditRefused()) return false;
  const send = async (netName: string, options: CallOptions) => ServiceApi.createNetInfo({ netName }, options);
  return (await createNamed({ title: textNow(title) }, listNetworks, send)) !== undefined;
}
