import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DragFloatButton } from '#/common/button/DragFloatButton';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingList } from '#/common/list/SettingList';
import { SwipeRow } from '#/common/list/SwipeRow';
import { askTextInDialog } from '#/common/overlay/TextDialog';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { rebase } from '#/core/format/rebase';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';

type Aliases = { load: (options?: CallOptions) => Promise<string[] | undefined>; save: (body: string[]) => Promise<unknown> };

const ofDevice = (deviceId: string): Aliases => ({
  load: async (options) => (await ServiceApi.getDeviceConfig({ deviceId }, options)).voiceAliasList,
  save: (body) => ServiceApi.setDeviceVoiceAlias({ deviceId, body }, { loading: true }),
});

const ofScene = (sceneId: string): Aliases => ({
  load: (options) => ServiceApi.getSceneVoiceAlias({ sceneId }, options),
  save: (body) => ServiceApi.setSceneVoiceAlias({ sceneId, body }, { loading: true }),
});

type Alias = { uuid: string; text: string };

/** The service has only texts, and two may be equal. Counted, they can be told apart. */
const counted = (texts: readonly string[] = []) =>
  texts.map((text, index): Alias => ({ uuid: `${texts.slice(0, index).filter((earlier) => earlier === text).length} ${text}`, text }));

/** The further names by which a voice assistant knows a device or a scene. Every change saves the whole list. */
export default function VoiceName({ params: { deviceId, sceneId = '' } }: { params: ParamsOf<'VoiceName'> }) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const oneAtATime = useOneAtATime();
  const owner = deviceId ? ofDevice(deviceId) : ofScene(sceneId);
  const list = useLoad(async (options) => counted(await owner.load(options)), [deviceId, sceneId]);

  // Added to a list that never came, one alias would replace all.
  if (!list.data) return <NotLoaded {...list} />;
  const aliases = list.data;

  const change = (edited: Alias[]) =>
    oneAtATime(async () => {
      const merged = (newest?: string[]) => rebase({ opened: aliases, edited, newest: counted(newest) });
      const saving = owner.load({ fresh: true }).then((newest) => owner.save(merged(newest).map(({ text }) => text)));
      // Should only the answer have been lost, the service has the new list.
      await ((await isAccepted(saving)) ? list.refresh() : list.reloadSilently());
    });

  function accepts(text: string) {
    if (!text) toast(t('please_enter_alias'));
    return text !== '';
  }

  async function add() {
    const text = await askTextInDialog({ title: t('combined_add_aliases'), placeholder: t('combined_please_enter_aliases'), accepts });
    if (text) change([...aliases, { uuid: 'new', text }]);
  }

  async function edit({ uuid, text: value }: Alias) {
    const text = await askTextInDialog({
      title: t('combined_edit_aliases'),
      placeholder: t('combined_please_enter_aliases'),
      value,
      accepts,
    });
    if (text) change(aliases.map((alias) => (alias.uuid === uuid ? { uuid, text } : alias)));
  }

  const cardOf = (alias: Alias) => ({
    rows: [
      <SwipeRow
        key={alias.uuid}
        name={alias.text}
        right={[
          { text: t('edit'), type: 'primary', onPress: adminOnly(() => edit(alias)) },
          { text: t('delete'), type: 'delete', onPress: adminOnly(() => change(aliases.filter((each) => each !== alias))) },
        ]}
      >
        <ListSettingItem title={alias.text} />
      </SwipeRow>,
    ],
  });

  return (
    <>
      {aliases.length > 0 ? (
        <SettingList groups={aliases.map(cardOf)} />
      ) : (
        <CommonEmptyView type="common" title={t('no_data')} onPicture={adminOnly(add)} />
      )}
      <DragFloatButton top={330 - top} onClick={adminOnly(add)} />
    </>
  );
}
