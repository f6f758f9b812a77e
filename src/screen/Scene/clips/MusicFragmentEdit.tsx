import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { askText } from '#/common/overlay/askText';
import { choose } from '#/common/overlay/choose';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { HeaderRightButton } from '#/common/page/HeaderButtons';
import { NotLoaded } from '#/common/page/NotLoaded';
import { rebase } from '#/core/format/rebase';
import { adminOnly } from '#/core/home/rights';
import { useCreation } from '#/core/loading/useCreation';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { withLoading, type CallOptions } from '#/core/request/call';
import type { Reply } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import type { MusicClip } from '#/service/home';
import { PlayItem } from './PlayItem';
import { RecordPanel } from './RecordPanel';
import { askFile, askLink, Kind, kindNames, type Resource } from './resources';
import { useClipPlayer } from './useClipPlayer';

export default function MusicFragmentEdit({ params: { id } }: { params: ParamsOf<'MusicFragmentEdit'> }) {
  return id ? <StoredClip id={id} /> : <Editor />;
}

function StoredClip({ id }: { id: string }) {
  const { data, loading, reload } = useLoad(() => ServiceApi.getMusicFragList({}), [], { once: true });
  const clip = data?.find((each) => each.id === id);
  return clip ? <Editor key={id} clip={clip} /> : <NotLoaded loading={loading} reload={reload} />;
}

function Editor({ clip }: { clip?: MusicClip }) {
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [isEditing, setEditing] = useState(!clip);
  const [name, setName] = useState(clip?.musicName ?? '');
  const [kind, setKind] = useState(clip && Number(clip.sourceUploadMethod ?? Kind.link));
  const [resource, setResource] = useState<Resource | undefined>(clip && { url: clip.musicUrl });
  useUnsavedDraft({ name, kind, resource });
  const [isCovered, setCovered] = useState(false);
  const player = useClipPlayer(resource?.url);
  const create = useCreation(async (options) =>
    (await ServiceApi.getMusicFragList({}, options)).map(({ id = '', musicName }) => ({ id, name: musicName })),
  );

  function beginEditing() {
    player.pause();
    setEditing(true);
  }

  useHeader({
    title: clip && t(isEditing ? 'combined_edit_music_fragment' : 'combined_music_fragment'),
    rightBtn: isEditing ? undefined : <HeaderRightButton text={t('edit')} onPress={adminOnly(beginEditing)} />,
  });

  const rename = async () => setName((await askText({ title: t('MusicFragmentEdit_resource'), value: name, required: true })) ?? name);

  async function chooseKind() {
    const options = kindNames.map((key, value) => ({ label: t(key), value }));
    const next = await choose(t('combined_resources_type'), options);
    if (next === undefined || (next === kind && resource)) return;
    if (resource && !(await confirm({ content: t('MusicFragmentEdit_replace_tip1') }))) return;
    setResource(undefined);
    setCovered(false);
    setKind(next);
    if (next === Kind.recording) return;
    const given = await (next === Kind.link ? askLink() : askFile());
    setResource(given);
    if (!given && next === Kind.link) setKind(undefined);
  }

  async function replace() {
    player.pause();
    if (kind === Kind.recording) setCovered(true);
    else setResource((await (kind === Kind.file ? askFile() : askLink())) ?? resource);
  }

  async function takeRecording(recording: Resource) {
    if (isCovered && !(await confirm({ content: t('MusicFragmentEdit_replace_tip2') }))) return;
    setCovered(false);
    setResource(recording);
  }

  async function save({ url, data }: Resource) {
    if (player.isError) return toast(t('MusicFragmentEdit_play_tip'));
    if (!name || !url) return toast(t('please_enter_content'));
    const edited = { ...clip, musicName: name, musicUrl: url, sourceUploadMethod: kind };
    // Without an answer nobody knows whether it is saved, and the request has said so.
    let isRefused = false;
    const send = async (body: MusicClip, options?: CallOptions) =>
      ServiceApi.addMusicFrag({ body: { ...body, recordData: data ?? null } }, options).catch((reason: Reply) => {
        isRefused = !reason.fault;
        throw reason;
      });
    async function change(opened: MusicClip) {
      const newest = (await ServiceApi.getMusicFragList({})).find(({ id }) => id === opened.id);
      return send(newest ? rebase({ opened, edited, newest }) : edited);
    }
    const isSaved = await (clip
      ? isAccepted(withLoading(true, async () => change(clip)))
      : create({ ...edited, name }, async (options) => send(edited, options)));
    if (isRefused) toast(t('failed_save'));
    if (!isSaved) return;
    toast(t('save_success'));
    leave();
  }

  const rows = [
    {
      title: t('combined_resources_name'),
      value: name || t('combined_please_enter_resource_name'),
      onPress: isEditing ? () => void rename() : undefined,
    },
    {
      title: t('combined_resources_type'),
      value: t(kindNames[kind ?? -1] ?? 'please_select'),
      onPress: clip ? undefined : () => void chooseKind(),
    },
    resource ? (
      <PlayItem
        key="sound"
        name={name}
        isRecording={kind === Kind.recording}
        player={player}
        onReplace={isEditing ? () => void replace() : undefined}
      />
    ) : null,
  ];
  return (
    <>
      <SettingList groups={[{ rows }]}>
        {resource && isEditing && !isCovered ? <Button label={t('save')} onPress={() => oneAtATime(async () => save(resource))} /> : null}
      </SettingList>
      {kind === Kind.recording && (isCovered || !resource) ? (
        <RecordPanel title={name} isCover={isCovered} getRecordUrl={takeRecording} recordCancel={() => setCovered(false)} />
      ) : null}
    </>
  );
}
