import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { joinWords } from '#/core/format/words';
import { useForm } from '#/core/loading/useForm';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { turnWheel } from '../kit/askRow';
import { SettingRowsPage } from '../kit/SettingRows';

const intervals = [
  { field: 'hasPersonSecs1', text: 'no_person_to_person_interval', most: 30 },
  { field: 'noPersonSecs1', text: 'person_to_no_person_phase1_interval', most: 60 },
  { field: 'noPersonSecs2', text: 'person_to_no_person_phase2_interval', most: 120 },
] as const;

/** How many minutes a rule set waits when somebody comes or leaves. */
export default function EnergySavingParameters({ params: { id } }: { params: ParamsOf<'EnergySavingParameters'> }) {
  const t = useText();
  const { form, newest, ...source } = useForm((options) => ServiceApi.getAiModeEcoParamForm({ modeId: id }, options), [id]);
  // The form is saved whole, so no row may be changed without it.
  if (!form) return <NotLoaded {...source} />;

  const groups = intervals.map(({ field, text, most }) => {
    const minutes = form[field] ?? 0;

    async function edit() {
      const options = Array.from({ length: most + 1 }, (_, each) => ({ value: String(each), label: joinWords(each, t('min_desc')) }));
      const chosen = await turnWheel(t('select_time'), options, String(minutes));
      if (chosen === undefined) return;
      if (field === 'noPersonSecs2' && Number(chosen) <= (form?.noPersonSecs1 ?? 0)) return toast(t('must_gt_phase1'));
      // The overlay keeps a second change from being sent with the old value of this one.
      const saving = withLoading(true, async () => ServiceApi.saveAiModeEcoParamForm({ body: { ...(await newest()), [field]: chosen } }));
      // Should only the answer have been lost, the service has the new value.
      if (!(await isAccepted(saving))) return source.reloadSilently();
      await source.refresh();
      toast(t('modify_success_tip'));
    }

    return { rows: [{ title: t(text), value: minutes ? joinWords(minutes, t('min_desc')) : '', onPress: edit }] };
  });
  return <SettingRowsPage device={{}} groups={groups} />;
}
