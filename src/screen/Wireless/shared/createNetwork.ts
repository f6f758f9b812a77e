import { askText } from '#/common/ask/askText';
import { isEditRefused } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, type TextKey } from '#/locales/text';

/** Whether the user has made a new Thread network. */
export async function createNetwork(title: TextKey = '新建网络') {
  if (isEditRefused()) return false;
  const netName = await askText({ title: textNow(title), required: true });
  if (netName === undefined) return false;
  return ServiceApi.createNetInfo({ netName }, { loading: true }).then(
    () => true,
    () => false,
  );
}
