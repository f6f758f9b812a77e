import { useState } from 'react';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { queryTelevision, type TvAnswer } from '#/core/lan/television';
import { record, text } from '#/core/request/readers';
import { sends } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { FunKey } from '#/service/funKey';
import { usePageDevice } from '../../../page/context';
import { askTcpSource } from './askTcpSource';
import { OutputsSheet } from './OutputsSheet';
import { ledModes, savingModes } from './shared/choices';
import { useTelevision } from './useTelevision';

const readSource = record({ sourcetype: text, sourceindex: text });

/** Each row asks the TV how it stands, offers the choices, and writes a function. */
export function TvMenu() {
  const t = useText();
  const { uuid, pageType, properties = {} } = usePageDevice();
  const ask = useTelevision();
  const [outputs, setOutputs] = useState<TvAnswer<'volume'>>();
  const askAgain = () =>
    void queryTelevision(properties, 'volume', { silent: true }).then((answer) => answer && setOutputs((open) => open && answer));
  const volume = useOptimisticSettings<number>(`volume_${uuid}`, { data: outputs, reload: askAgain });
  const write = (funNo: FunKey, value: object) => applyWrites(uuid, sends(funNo, JSON.stringify(value)));

  async function chooseInput(inputs: TvAnswer<'inputs'>) {
    const options = inputs.map(({ uri = '', title = '' }) => ({ value: uri, label: title }));
    const uri = await choose(t('input_source_setting'), options, { current: inputs.find(({ status }) => status)?.uri ?? '' });
    if (uri !== undefined) write('source', { uri });
  }

  async function chooseMode(title: string, funNo: FunKey, modes: typeof ledModes, current = '') {
    const options = modes.map(({ value, label }) => ({ value, label: t(label) }));
    const mode = await choose<string>(title, options, { current });
    if (mode !== undefined) write(funNo, { mode });
  }
  const askLed = () => ask('led', ({ mode }) => chooseMode(t('led_setting'), 'led', ledModes, mode));
  const askSaving = () => ask('powerSaving', ({ mode }) => chooseMode(t('power_saving_mode'), 'electricity', savingModes, mode));

  if (pageType !== 'sonytv') return <TcpMenu />;
  const openSpeakers = () => goTo('SpeakerConfig', { deviceId: uuid });
  return (
    <>
      <SettingList
        groups={[
          { rows: [{ title: t('audio_setting'), onPress: openSpeakers }] },
          { rows: [{ title: t('volumn_info'), onPress: () => ask('volume', setOutputs) }] },
          { rows: [{ title: t('input_source_setting'), onPress: () => ask('inputs', chooseInput) }] },
          { rows: [{ title: t('led_setting'), onPress: askLed }] },
          { rows: [{ title: t('power_saving_mode'), onPress: askSaving }] },
        ]}
      />
      <OutputsSheet
        outputs={outputs?.map((output) => ({ ...output, volume: volume.chosen[output.target ?? ''] ?? output.volume }))}
        onClose={() => setOutputs(undefined)}
        onSend={(target, level) => void volume.choose(target, level, write('vol', { target, value: String(level) }).sent)}
      />
    </>
  );
}

/** A TV without that interface has only its source, which it reports. */
function TcpMenu() {
  const t = useText();
  const source = useFun(usePageDevice(), 'source');

  async function ask() {
    const { sourcetype, sourceindex } = readSource(checkParseJson(source.value)) ?? {};
    const chosen = await askTcpSource({ type: sourcetype ?? '', index: sourceindex ?? '' });
    if (chosen) source.send(JSON.stringify({ sourcetype: chosen.type, sourceindex: chosen.index }));
  }
  return <SettingList groups={[{ rows: [{ title: t('input_source_setting'), onPress: () => void ask() }] }]} />;
}
