import { useRef, useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { noFilter } from '#/screen/Pick/rooms/filter';
import type { DeviceRecord } from '#/service/records';
import { mergeResults, runBatch, type BatchSyncResult } from './batch';
import { ChooseProperties, ChooseTargets, Results } from './BatchStages';
import { useProperties, writeProperty } from './kit';
import { copyableProperties } from './layout';
import { showProgress } from './showProgress';
import { useSameType } from './targets';

const titles = { props: 'select_properties_to_sync', devices: 'select_target_device', result: 'sync_result' } as const;

/** Copies chosen properties to chosen devices of the same type, and offers to repeat what failed. */
export default function BatchSyncPropertyScreen({ params: { deviceId } }: { params: ParamsOf<'BatchSyncPropertyScreen'> }) {
  const t = useText();
  const source = useProperties(deviceId);
  const properties = copyableProperties(source.data ?? []);
  const candidates = useSameType(deviceId).filter(({ uuid }) => uuid !== deviceId);
  const [stage, setStage] = useState<keyof typeof titles>('props');
  const [keys, setKeys] = useState<readonly string[]>([]);
  const [ids, setIds] = useState<readonly string[]>([]);
  const [filter, setFilter] = useState(noFilter);
  const [results, setResults] = useState<readonly BatchSyncResult[]>([]);
  /** Set while a run lasts, also after the user has closed the sheet. */
  const progress = useRef<ReturnType<typeof showProgress>>(undefined);

  async function run(devices: readonly DeviceRecord[], wanted: readonly string[]) {
    if (!progress.current && devices.length === 0) return toast(t('please_select_device'));
    const isRunning = progress.current !== undefined;
    progress.current = showProgress();
    if (isRunning) return;
    const copied = properties.filter(({ key }) => wanted.includes(key));
    const fresh = await runBatch(devices, copied, (id, property) => writeProperty(id, property, property.value ?? ''));
    progress.current?.close();
    progress.current = undefined;
    setResults((earlier) => mergeResults(earlier, fresh, ids));
    setStage('result');
  }

  function body() {
    if (!source.data) return <NotLoaded {...source} />;
    if (stage === 'result') return <Results results={results} onRetry={({ item, failedPropKeys }) => run([item], failedPropKeys)} />;
    if (stage === 'props') {
      const next = () => (keys.length > 0 ? setStage('devices') : toast(t('please_select_properties_to_sync')));
      return <ChooseProperties properties={properties} keys={keys} onChange={setKeys} onNext={next} />;
    }
    const chosen = candidates.filter(({ uuid }) => ids.includes(uuid));
    return (
      <ChooseTargets
        devices={candidates}
        ids={ids}
        filter={filter}
        onChange={setIds}
        onFilter={setFilter}
        onStart={() => run(chosen, keys)}
      />
    );
  }

  return (
    <BasePage bottomSafe headerTitle={t(titles[stage])} headerLeftPress={stage === 'devices' ? () => setStage('props') : undefined}>
      {body()}
    </BasePage>
  );
}
