import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { joinWords } from '#/core/format/words';
import { useDevice } from '#/core/home/useDevice';
import { useScreenHome } from '#/core/loading/screenHome';
import { useCreation } from '#/core/loading/useCreation';
import { useForm } from '#/core/loading/useForm';
import type { LoadOptions } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { withLoading, type CallOptions } from '#/core/request/call';
import { RECOMMENDED, type Refusal } from '#/device/climateRules';
import { textNow, useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import type { AiModeForm, AiModeRule } from '#/service/aiMode';
import { aiModeApi, climateKindOf } from '../../panel/Climate/shared/aiModeApi';

export type RuleSetEditor = ReturnType<typeof useRuleSet>;

const ALL_FIELDS = { showTempMin: true, showTempMax: true, showControlMode: true, showStrategy: true, showWindSpeed: true };

/** Asks for the name of a rule set or a rule. */
export const askName = (value: string) =>
  askScreen('ModifyParamScreen', { title: textNow('mode_name'), value, placeholder: textNow('enter_mode_name_tip') });

/** What both editors of rule sets share: the form, its name row, and saving. A form without rules gets `firstRule`. */
export function useRuleSet({ deviceId, mode, id = '', pageType }: ParamsOf<'SleepMode'>, firstRule?: () => AiModeRule) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const homeId = useScreenHome();
  const device = useDevice(deviceId);
  const kind = climateKindOf(pageType);
  const api = aiModeApi(kind);

  async function load(options: LoadOptions): Promise<AiModeForm> {
    const blank = { id: '', deviceId, mode, modeName: t('recommend'), rules: [], ...ALL_FIELDS };
    // A new set can do without the service's form. A stored one can't: it would be saved as an empty new one.
    const request = api.ruleSet({ deviceId, mode, id }, options);
    const form = id ? await request : ((await request.catch(() => undefined)) ?? blank);
    if (!form) throw new Error('The service has no such rule set.');
    // The service leaves out what is empty.
    const identity = { id: form.id || id, deviceId: form.deviceId || deviceId, mode: form.mode || mode };
    return { ...form, ...identity, rules: form.rules.length === 0 && firstRule ? [firstRule()] : form.rules };
  }

  const source = useForm(load, [kind, deviceId, mode, id], { keys: ['id', 'rowId'] });
  const { form, change, newest, isEdited } = source;
  useUnsavedChanges(isEdited);
  const readOnly = id === RECOMMENDED;

  const create = useCreation(async (options) => {
    const { modes = [] } = await api.config({ deviceId, mode }, options);
    return modes.map((set) => ({ id: set.id, name: set.modeName }));
  });

  async function submit(shape: (form: AiModeForm) => AiModeForm) {
    const send = async (body: AiModeForm, options?: CallOptions) => api.saveRuleSet({ body: shape(body), homeId }, options);
    const isSaved =
      id || !form
        ? isAccepted(withLoading(true, async () => send(await newest())))
        : create({ ...shape(form), name: form.modeName ?? '' }, async (options) => send(form, options));
    if (await isSaved) leave();
  }

  async function rename() {
    const modeName = await askName(form?.modeName ?? '');
    if (modeName !== undefined) change((last) => ({ ...last, modeName }));
  }

  return {
    source,
    form,
    device,
    kind,
    readOnly,
    changeRules: (next: (rules: AiModeRule[]) => AiModeRule[]) => change((last) => ({ ...last, rules: next(last.rules) })),
    nameRow: !readOnly && { title: t('mode_name'), value: form?.modeName, onPress: () => void rename() },
    /** `shape` has the last word on what is sent. */
    save: (refusal: Refusal | undefined, shape = (last: AiModeForm) => last) => {
      if (!refusal) return oneAtATime(() => submit(shape));
      const reason = t(refusal.text);
      toast(refusal.ruleName ? joinWords(refusal.ruleName, reason) : reason);
    },
  };
}
