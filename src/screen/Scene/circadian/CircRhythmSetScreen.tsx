import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { ClearableInput } from '#/common/input/ClearableInput';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { rebase } from '#/core/format/rebase';
import { adminOnly, isEditRefused } from '#/core/home/rights';
import { useCreation } from '#/core/loading/useCreation';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted, required } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import { topRoute, type ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { DayCircles } from '#/screen/Pick/time/Weekdays';
import type { CircRhythmPeriod, CircRhythmTemplate } from '#/service/circRhythm';
import { makeStyles, useTheme } from '#/theme/theme';
import { EditorScroll } from '../editor/sections/EditorScroll';
import { colors } from './colors';
import { PeriodRows } from './PeriodRows';
import { PreviewSheet } from './PreviewSheet';
import { draftOf, fieldsOf, fromCircles, isSameTemplate, newDraft, repeatSummary, Status, toCircles, type Draft } from './template';

/** A new template starts from the service's proposal if there is one. A stored one must load, or saving would overwrite it. */
async function loadDraft(id: string) {
  const request = required(ServiceApi.getCircRhythmDTO({ id })).then(draftOf);
  return id ? request : request.catch(() => newDraft);
}

export default function CircRhythmSetScreen({ params: { id = '' } }: { params: ParamsOf<'CircRhythmSetScreen'> }) {
  const { data, loading, reload } = useLoad(() => loadDraft(id), [id], { once: true });
  return data ? <Editor key={id} start={data} /> : <NotLoaded loading={loading} reload={reload} />;
}

function Editor({ start }: { start: Draft }) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const [opened, setOpened] = useState(start);
  const [draft, setDraft] = useState(start);
  const isSaving = useRef(false);
  useUnsavedChanges(() => !isSameTemplate(draft, opened));
  const { id, name, status, devices, repeatDays, periods } = draft;
  const change = adminOnly((fields: Partial<Draft>) => setDraft((last) => ({ ...last, ...fields })));
  const create = useCreation(
    async (options) => {
      const { list = [] } = await required(ServiceApi.getCircRhythmListDTO({}, options));
      return list.map((rhythm) => ({ id: rhythm.id, name: rhythm.name, answer: rhythm.id }));
    },
    { loading: false },
  );
  const changePeriod = adminOnly((index: number, fields: CircRhythmPeriod) =>
    setDraft((last) => ({ ...last, periods: last.periods.map((each, at) => (at === index ? { ...each, ...fields } : each)) })),
  );

  useHeader({
    onRight: adminOnly(() =>
      selectRecords({
        showFilter: true,
        notshowCategory: true,
        selectedValue: devices,
        // The service marks the stored lights, which the user may have taken out since.
        fetchAllData: async () =>
          ((await required(ServiceApi.getSelectDeviceList({ id }))).lst ?? []).map((row) => ({
            ...row,
            selected: devices.includes(row.uuid),
          })),
        // Lights that the user can't see aren't offered. They stay.
        save: (_, edited, opened) => change({ devices: rebase({ opened, edited, newest: devices }) }),
      }),
    ),
  });

  /** What the user changed, over what the service has by now. */
  async function merged() {
    const newest = id ? await loadDraft(id) : opened;
    return rebase({ opened: fieldsOf(opened), edited: fieldsOf(draft), newest: fieldsOf(newest) }, ['timeKey']);
  }

  async function save() {
    if (isEditRefused()) return;
    const warn = (key: TextKey) => toast(`${t(key)}！`, 'center');
    if (!name) return warn('fill_name');
    if (devices.length === 0) return warn('click_and_add_device');
    if (isSaving.current) return warn('saving');
    isSaving.current = true;
    let savedId = id;
    async function send(body: CircRhythmTemplate, options?: CallOptions) {
      const reply = await ServiceApi.saveCircRhythmDTO({ body }, options);
      savedId ||= body.id || String(reply.obj ?? '');
      return reply;
    }
    const accepted = await (id
      ? isAccepted(merged().then(send))
      : create({ ...fieldsOf(draft), name }, async (options) => send(fieldsOf(draft), options)));
    isSaving.current = false;
    if (!accepted) return;
    setOpened({ ...draft, id: savedId });
    change({ id: savedId });
    if (topRoute()?.name === 'CircRhythmSetScreen') show(() => <PreviewSheet id={savedId} periods={periods} />);
  }

  return (
    <EditorScroll>
      <Card>
        <ClearableInput placeholder={t('fill_name')} value={name} onChangeText={(text) => change({ name: text })} boxStyle={styles.name} />
      </Card>
      <Card>
        <PeriodRows periods={periods} onChange={changePeriod} />
        <ListSettingItem topLine title={t('enable')}>
          <ToggleSwitch
            name={t('enable')}
            value={status === Status.on}
            offColor={status === Status.failed ? theme.failedTrack : undefined}
            onValueChange={(on) => change({ status: on ? Status.on : Status.off })}
          />
        </ListSettingItem>
      </Card>
      <DayCircles
        title={t('repeat')}
        summary={repeatSummary(t, repeatDays)}
        days={toCircles(repeatDays)}
        onChange={(days) => change({ repeatDays: fromCircles(days) })}
      />
      <View style={styles.foot}>
        <Button label={t('save_preview')} onPress={() => void save()} />
      </View>
    </EditorScroll>
  );
}

const useStyles = makeStyles((_, size) => ({
  name: { height: size(100), paddingLeft: 0, paddingRight: size(30), backgroundColor: 'transparent' },
  foot: { marginTop: size(50) },
}));
