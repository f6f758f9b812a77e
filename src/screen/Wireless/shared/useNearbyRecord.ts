import { removeVQPrefix } from '#/core/bluetooth/names';
import { useLoad } from '#/core/loading/useLoad';
import type { Reply } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { SnBleInfo } from '#/service/wireless';

/**
 * What the service knows of a device on the air. Undefined until it has answered.
 * One that it doesn't know, such as a neighbour's, is refused or has an empty answer. Only a lost answer is asked for again.
 */
export function useNearbyRecord(name: string): { serial: string; isKnown: boolean; record?: SnBleInfo } {
  const t = useText();
  const serial = removeVQPrefix(name);
  const { data, failed } = useLoad(
    (options) =>
      ServiceApi.getSNBleInfo({ id: serial }, options).then(
        (known) => known ?? null,
        (reply: Reply) => {
          if (reply.fault) throw reply;
          return null;
        },
      ),
    [serial],
    { retries: true },
  );
  if (data) return { serial, isKnown: true, record: data };
  const isUnknown = data === null || failed;
  return { serial, isKnown: false, record: isUnknown ? { uuid: serial, name: t('unknownDevice') } : undefined };
}
