import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { Card } from '#/common/list/Card';
import { InputCell } from '#/common/list/cells/InputCell';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useDevice } from '#/core/home/useDevice';
import { useTelevisionQuery } from '#/core/lan/useTelevisionQuery';
import { useText, type TextKey } from '#/locales/text';
import { ledModes, savingModes } from '#/screen/Device/panel/Remote/television/shared/choices';
import { OutputVolume } from '#/screen/Device/panel/Remote/television/shared/OutputVolume';
import { sourceTypes, useTcpSource } from '#/screen/Device/panel/Remote/television/shared/useTcpSource';
import { Tick } from '#/screen/Pick/records/Tick';
import { makeStyles } from '#/theme/theme';
import { FunEditorFrame } from '../FunEditorFrame';
import { fieldsOf, textOf, type FunEditorProps } from '../request';
import { useDraft } from './useDraft';

/** What a TV is to be set to: its own lists and states are read first. */
export default function TelevisionEditor(editor: FunEditorProps) {
  const { pageType } = useDevice(editor.deviceId);
  if (editor.funNo === 'text_input') return <TextEditor {...editor} />;
  if (editor.funNo === 'vol') return <VolumeEditor {...editor} />;
  if (editor.funNo === 'source' && pageType === 'sonytv_tcp') return <TcpSourceEditor {...editor} />;
  const list = lists[editor.funNo];
  return list ? <ListEditor list={list} editor={editor} /> : null;
}

type Option = { value: string; title: string };
type List = { query: 'inputs' | 'apps' | 'led' | 'powerSaving'; member: 'uri' | 'mode'; modes?: typeof ledModes; missing: TextKey };

const lists: Partial<Record<string, List>> = {
  source: { query: 'inputs', member: 'uri', missing: 'please_select' },
  app: { query: 'apps', member: 'uri', missing: 'please_select' },
  led: { query: 'led', member: 'mode', modes: ledModes, missing: 'combined_please_select_mode' },
  electricity: { query: 'powerSaving', member: 'mode', modes: savingModes, missing: 'combined_please_select_mode' },
};

function ListEditor({ editor, list: { query, member, modes, missing } }: { editor: FunEditorProps; list: List }) {
  const t = useText();
  const { deviceId, funVal = '' } = editor;
  const { data, loading, reload } = useTelevisionQuery(deviceId, query);
  const draft = useDraft(editor, textOf(fieldsOf(funVal)[member]) ? funVal : '', missing);
  const entries = Array.isArray(data) ? data : [];
  const options: Option[] = modes
    ? modes.map(({ value, label, state = label }) => ({ value, title: t(state) }))
    : entries.flatMap((entry) => ('uri' in entry && entry.uri ? [{ value: entry.uri, title: entry.title ?? '' }] : []));
  // By name first: the TV may have given the stored address to another entry. By value for a name stored in another language.
  const chosen = options.find(({ title }) => title === draft.name) ?? options.find(({ value }) => value === fieldsOf(draft.value)[member]);

  return (
    <FunEditorFrame saveText={t('ok1')} onSave={() => draft.confirm()}>
      {!data ? (
        <NotLoaded loading={loading} reload={reload} />
      ) : options.length === 0 ? (
        <CommonEmptyView type="common" title={t('no_data')} />
      ) : (
        <Options
          options={options}
          chosen={chosen?.value}
          onPress={({ value, title }) => draft.choose(JSON.stringify({ [member]: value }), title)}
        />
      )}
    </FunEditorFrame>
  );
}

function Options({ options, chosen, onPress }: { options: readonly Option[]; chosen?: string; onPress: (option: Option) => void }) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      {options.map((option) => {
        const on = option.value === chosen;
        return (
          <Press key={option.value} role="radio" aria-checked={on} style={styles.option} onPress={() => onPress(option)}>
            <Tick on={on} />
            <Text style={styles.title}>{option.title}</Text>
          </Press>
        );
      })}
    </Card>
  );
}

/** The output that was moved last is the one that is set. */
function VolumeEditor(editor: FunEditorProps) {
  const t = useText();
  const styles = useStyles();
  const { data, loading, reload } = useTelevisionQuery(editor.deviceId, 'volume');
  const stored = fieldsOf(editor.funVal);
  const draft = useDraft(editor, textOf(stored.target) ? editor.funVal! : '', 'unable_modify_volume');
  const set = fieldsOf(draft.value);
  return (
    <FunEditorFrame saveText={t('ok1')} onSave={() => draft.confirm()}>
      {data ? (
        <View style={styles.outputs}>
          {data.map((output, index) => (
            <OutputVolume
              key={index}
              output={output.target === set.target ? { ...output, volume: Math.trunc(Number(set.value)) || 0 } : output}
              onSend={(target, level) => draft.choose(JSON.stringify({ target, value: String(level) }), String(level))}
            />
          ))}
        </View>
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </FunEditorFrame>
  );
}

function TcpSourceEditor({ funVal, save }: FunEditorProps) {
  const t = useText();
  const styles = useStyles();
  const stored = fieldsOf(funVal);
  const current = { type: textOf(stored.sourcetype), index: textOf(stored.sourceindex) };
  const { type, setType, numberField, confirm } = useTcpSource(current, (source) =>
    save(JSON.stringify({ sourcetype: source.type, sourceindex: source.index }), source.type + source.index),
  );
  return (
    <FunEditorFrame saveText={t('ok1')} onSave={confirm}>
      <Options options={sourceTypes.map((value) => ({ value, title: value }))} chosen={type} onPress={({ value }) => setType(value)} />
      <Card style={styles.card}>{numberField}</Card>
    </FunEditorFrame>
  );
}

function TextEditor({ funVal = '', save }: FunEditorProps) {
  const t = useText();
  const [text, setText] = useState(funVal);
  return (
    <FunEditorFrame saveText={t('ok1')} onSave={() => (text ? save(text, text) : toast(t('please_enter_content'), 'center'))}>
      <InputCell value={text} onChange={setText} />
    </FunEditorFrame>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { marginTop: size(20) },
  option: { minHeight: size(100), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  title: { flex: 1, fontSize: size(28), color: theme.textDefault },
  outputs: { paddingVertical: size(40), paddingHorizontal: size(58), gap: size(30) },
}));
