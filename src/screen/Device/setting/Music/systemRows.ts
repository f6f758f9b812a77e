import type { Translate } from '#/screen/Pick/time/texts';
import type { FunKey } from '#/service/funKey';
import type { Row } from '../kit/rows';

/** They restart the host, or reset it. With `needs`, only a host that lists this function has them. */
export function systemRows(t: Translate, needs?: FunKey): Row[] {
  const operation = (sends: string, title: string, name: string): Row => ({
    kind: 'command',
    needs,
    title,
    sends,
    question: { content: t('combined_whether_or_not_value1', { value1: name }), okText: t('ok1') },
    write: { fun: 'system_op', hold: false, forAdmins: true },
  });
  return [operation('0', t('factory_reset'), t('factory_reset')), operation('1', t('restart_host'), t('restart'))];
}
