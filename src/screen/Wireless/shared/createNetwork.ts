import { askText } from '#/common/ask/askText';
import { isEditRefused } from '#/core/home/rights';
import { createOnce, type Memory } from '#/core/loading/useCreation';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, type TextKey } from '#/locales/text';

async function listNetworks(options: CallOptions) {
  const { list = [] } = await ServiceApi.getNetList({}, options);
  return list.map(({ netId, name }) => ({ id: netId, name }));
}

/** Whether the user has made a new Thread network. After a lost answer the question comes again, with the name that was typed. */
export async function createNetwork(title: TextKey = '新建网络') {
  if (isEditRefused()) return false;
  const memory: Memory = {};
  async function ask(typed?: string): Promise<boolean> {
    const netName = await askText({ title: textNow(title), value: typed, required: true });
    if (netName === undefined) return false;
    const isDone = await createOnce(memory, listNetworks, { name: netName }, async (options) =>
      ServiceApi.createNetInfo({ netName }, { loading: true, ...options }),
    );
    return isDone || (!!memory.lost && ask(netName));
  }
  return ask();
}
