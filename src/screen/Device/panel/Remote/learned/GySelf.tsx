import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { createNamed } from '#/common/overlay/createNamed';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { applyWrites } from '#/core/home/control';
import { isEditRefused } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { toFunKey } from '#/service/funKey';
import type { LearnedFunction } from '#/service/studyDevice';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { codeOf } from './codeOf';
import { LearnedGrid } from './LearnedGrid';

/** Models whose keys are fixed. */
const FIXED_MODELS = ['0831756437060', '7261762967060'];

/** A remote that learns its keys from others. Holding one opens its page. */
export default function GySelf() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const { uuid: deviceId, appDeviceTypeId = '' } = usePageDevice();
  const { data, loading, reload } = useLoad((options) => ServiceApi.getCommonFunList({ deviceId }, options), [deviceId], {
    shows: 'learnedKeys',
  });
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  const edit = (funNoVal = '') => goTo('EditSelf', { deviceId, funNoVal });

  async function listKeys(options: CallOptions) {
    const { list = [] } = await ServiceApi.getCommonFunList({ deviceId }, options);
    return list.map((key) => ({ id: key.funVal ?? '', name: key.funName, answer: key }));
  }

  async function add() {
    if (isEditRefused()) return;
    let saved: LearnedFunction = {};
    const question = { title: t('添加功能'), placeholder: t('enter_function_name') };
    const funName = await createNamed(question, listKeys, async (name, options) => {
      saved = await ServiceApi.saveCommonFun({ deviceId, funName: name, funVal: '' }, options);
    });
    if (funName !== undefined) edit(await codeOf(saved, { deviceId, funName }));
  }

  const keys = (data.list ?? []).map(({ funName = '', funNo = '', funVal = '', valStatus }) => {
    const learned = valStatus === 1;
    return {
      name: funName,
      faint: !learned,
      press: () => (learned ? applyWrites(deviceId, [{ funNo: toFunKey(funNo), value: funVal }]) : toast(t('function_not_learned'))),
      hold: () => edit(funVal),
    };
  });
  const canAdd = data.canAdd && !FIXED_MODELS.includes(appDeviceTypeId);
  return (
    <LearnedGrid keys={keys}>
      {canAdd ? (
        <Press aria-label={t('添加功能')} style={styles.add} onPress={() => oneAtATime(add)}>
          <AppIcon name="common_add" size={size(60)} color={theme.textDefault} />
        </Press>
      ) : null}
    </LearnedGrid>
  );
}

const useStyles = makeStyles((theme, size) => ({
  add: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: size(30), backgroundColor: theme.listCard },
}));
