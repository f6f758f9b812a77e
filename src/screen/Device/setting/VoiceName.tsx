import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NameInputModal } from '#/common/ask/NameInputModal';
import { toast } from '#/common/ask/toast';
import { DragFloatButton } from '#/common/button/DragFloatButton';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingList } from '#/common/list/SettingList';
import { SwipeRow } from '#/common/list/SwipeRow';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { rebase } from '#/core/format/rebase';
import { asAdmin } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';

type Aliases = { load: () => Promise<string[] | undefined>; save: (body: string[]) => Promise<unknown> };

const ofDevice = (deviceId: string): Aliases => ({
  load: async () => (await ServiceApi.getDeviceConfig({ deviceId })).voiceAliasList,
  save: (body) => ServiceApi.setDeviceVoiceAlias({ deviceId, body }, { loading: true }),
});

const ofScene = (sceneId: string): Aliases => ({
  load: () => ServiceApi.getSceneVoiceAlias({ sceneId }),
  save: (body) => ServiceApi.setSceneVoiceAlias({ sceneId, body }, { loading: true }),
});

/** The further names by which a voice assistant knows a device or a scene. Every change saves the whole list. */
export default function VoiceName({ params: { deviceId, sceneId = '' } }: { params: ParamsOf<'VoiceName'> }) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const alone = useOneAtATime();
  const owner = deviceId ? ofDevice(deviceId) : ofScene(sceneId);
  const list = useLoad(async () => (await owner.load()) ?? [], [deviceId, sceneId]);
  // Without `before` it is a new alias.
  const [draft, setDraft] = useState<{ text: string; before?: string }>();

  // Added to a list that never came, one alias would replace all.
  if (!list.data) return <NotLoaded {...list} />;
  const aliases = list.data;

  const change = (edited: string[]) =>
    alone(async () => {
      const saving = owner.load().then((newest) => owner.save(rebase({ opened: aliases, edited, newest: newest ?? [] })));
      if (await isAccepted(saving)) await list.refresh();
    });

  function confirm() {
    if (!draft?.text) return toast(t('please_enter_alias'));
    const { text, before } = draft;
    setDraft(undefined);
    change(before === undefined ? [...aliases, text] : aliases.map((alias) => (alias === before ? text : alias)));
  }

  const cardOf = (text: string) => ({
    rows: [
      <SwipeRow
        key={text}
        name={text}
        right={[
          { text: t('edit'), type: 'primary', onPress: asAdmin(() => setDraft({ text, before: text })) },
          { text: t('delete'), type: 'delete', onPress: asAdmin(() => change(aliases.filter((alias) => alias !== text))) },
        ]}
      >
        <ListSettingItem title={text} />
      </SwipeRow>,
    ],
  });

  return (
    <>
      {aliases.length > 0 ? <SettingList groups={aliases.map(cardOf)} /> : <CommonEmptyView type="common" title={t('no_data')} />}
      <DragFloatButton top={330 - top} onClick={asAdmin(() => setDraft({ text: '' }))} />
      <NameInputModal
        visible={draft !== undefined}
        title={t(draft?.before === undefined ? 'combined_add_aliases' : 'combined_edit_aliases')}
        placeholder={t('combined_please_enter_aliases')}
        value={draft?.text ?? ''}
        changeValue={(text) => setDraft({ ...draft, text })}
        confirm={confirm}
        close={() => setDraft(undefined)}
      />
    </>
  );
}
