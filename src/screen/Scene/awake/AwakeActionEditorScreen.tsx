import { useState } from 'react';
import { View } from 'react-native';
import { BottomBtnBox } from '#/common/button/PopupFooter';
import { InputCell } from '#/common/list/cells/InputCell';
import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { useSceneList } from '#/core/home/scenes';
import { useDeviceList } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import { askScreen, useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import type { SceneResultItem } from '#/service/ai.types';
import { SceneTypeEnum } from '#/service/kinds';
import { useTheme } from '#/theme/theme';
import { FromType, ResultTypeEnum } from '../editor/form/enums';
import { itemList, withNewKey } from '../editor/form/lists';
import { EditorScroll } from '../editor/sections/EditorScroll';
import { SceneActionSortList } from '../editor/sections/SceneActionSortList';
import { SceneSection } from '../editor/sections/SceneSection';
import { fieldsOf, textOf } from '../value/request';
import { awakeAction, readActions, writeValue } from './awakeValue';

const scene = { sceneId: '', sceneType: SceneTypeEnum.Default, tempId: '', structId: '' };

const kinds = [
  { type: ResultTypeEnum.Device, title: 'select_device', hint: 'enter_device_name' },
  { type: ResultTypeEnum.Scene, title: 'select_scene', hint: 'enter_scene_name' },
] as const;

/** Edits a wake phrase, and the controls and scenes that run when the user answers yes. */
export default function AwakeActionEditorScreen({ params: { val } }: { params: ParamsOf<'AwakeActionEditorScreen'> }) {
  const t = useText();
  const { size } = useTheme();
  const devices = useDeviceList();
  const scenes = useSceneList();
  const [text, setText] = useState(textOf(fieldsOf(val).text));
  const [actions, setActions] = useState(() => readActions(val).map(withNewKey));
  useUnsavedDraft({ text, actions });
  const list = itemList<SceneResultItem>(setActions);
  const answer = useAnswer<'AwakeActionEditorScreen'>();

  function named(action: SceneResultItem) {
    const records = action.resultType === ResultTypeEnum.Scene ? scenes : devices;
    const record = records.find(({ uuid }) => uuid === action.resultId);
    return record ? { ...action, name: record.name, desc: record.desc, iconIndex: record.iconIndex?.toString() } : action;
  }

  async function add() {
    const options = kinds.map((value) => ({ label: t(value.title), value }));
    const kind = await choose(t('add'), options);
    if (!kind) return;
    const targets = await askScreen('AutoSceneConditionSelectScreen', {
      type: kind.type,
      sceneType: scene.sceneType,
      fromType: FromType.Action,
      title: t(kind.title),
      placeholderText: t(kind.hint),
    });
    if (targets) list.add(() => targets.map((target) => awakeAction(kind.type, target)));
  }

  const hint = t('combined_please_enter_awaken_language');
  return (
    <>
      <EditorScroll>
        <InputCell title={t('when_screen_say')} placeholder={hint} maxLength={100} value={text} onChange={setText} />
        <SceneSection title={t('awake_tip')} addLabel={t('add')} onAdd={() => void add()}>
          <SceneActionSortList actions={actions.map(named)} list={list} scene={scene} />
        </SceneSection>
        <View style={{ height: size(200) }} />
      </EditorScroll>
      <BottomBtnBox
        okText={t('save')}
        okPress={() => (text ? void answer({ value: writeValue(val, text, actions), valueName: text }) : toast(hint))}
      />
    </>
  );
}
