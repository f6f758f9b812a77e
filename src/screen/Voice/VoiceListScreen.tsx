import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingList } from '#/common/list/SettingList';
import { SwipeRow } from '#/common/list/SwipeRow';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkTrueOrFalse } from '#/core/format/check';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import type { CoopAuthUser } from '#/service/voice';
import { editMaps } from './voiceMaps';

/** The users of a platform, each with maps of their own. */
export default function VoiceListScreen({ params }: { params: ParamsOf<'VoiceListScreen'> }) {
  const { appId, netDeviceId } = params;
  const t = useText();
  const oneAtATime = useOneAtATime();
  const { data: users, loading, reload } = useLoad(() => ServiceApi.getCoopAuthUsers({ appId }), [appId]);
  const maps = { supportDevice: checkTrueOrFalse(params.supportDevice), supportScene: checkTrueOrFalse(params.supportScene) };
  if (!users) return <NotLoaded loading={loading} reload={reload} />;
  if (users.length === 0) return <CommonEmptyView type="common" title={t('no_data')} />;

  async function rename({ id, name, canModifyName }: CoopAuthUser) {
    if (!canModifyName) return toast(t('cannot_be_modified'));
    const renamed = await askScreen(
      'ModifyParamScreen',
      { title: t('modify_nickname'), value: name, placeholder: t('combined_please_enter_name') },
      { accepts: (text) => isAccepted(ServiceApi.modifyCoopAuthUserName({ id, name: text })) },
    );
    if (renamed !== undefined) reload();
  }

  return (
    <SettingList
      groups={[
        {
          rows: users.map((user) => (
            <SwipeRow key={user.id} name={user.name} right={[{ text: t('edit'), type: 'primary', onPress: () => void rename(user) }]}>
              <ListSettingItem title={user.name} onPress={() => oneAtATime(() => editMaps({ appId, uid: user.id, netDeviceId }, maps))} />
            </SwipeRow>
          )),
        },
      ]}
    />
  );
}
