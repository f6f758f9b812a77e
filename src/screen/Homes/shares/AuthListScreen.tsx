import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Card } from '#/common/list/Card';
import { CardColumns } from '#/common/list/SettingList';
import { systemAlert } from '#/common/overlay/confirm';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton, HeaderRightButton } from '#/common/page/HeaderButtons';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { TabBar } from '#/common/page/TabBar';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import type { ReceivedShare, ShareInfo } from '#/service/auth';
import { useTheme } from '#/theme/theme';
import { BLOCKING } from '../requests';
import { Fold } from './Fold';
import { GivenShareDialog, ReceivedShareDialog, type Sections } from './ShareDetails';
import { ShareRow } from './ShareRow';

const Tab = { given: 0, received: 1 };

export default function AuthListScreen({ params }: { params: ParamsOf<'AuthListScreen'> }) {
  const t = useText();
  const { size } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const given = useLoad((options) => ServiceApi.getShareManageList({}, options), [], { shows: 'homes' });
  const received = useLoad((options) => ServiceApi.getReceiptManageList({}, options), [], { shows: 'homes' });
  const [tab, setTab] = useState(params.from === 'notify' ? Tab.received : Tab.given);
  const [openHomeId, setOpenHomeId] = useState<string>();
  const [sections, setSections] = useState<Sections>({});
  const [opened, setOpened] = useState<{ id: string; homeId: string } | { form: ShareInfo; isPending: boolean }>();
  const listOf = (index: number) => (index === Tab.given ? given : received);
  const shown = listOf(tab);

  function showTab(index: number) {
    setTab(index);
    listOf(index).reload();
  }

  async function openReceived({ uuid, homeId, needReceipt }: ReceivedShare) {
    const form = await ServiceApi.getShareInfoForm({ id: uuid, homeId }, BLOCKING).catch(() => undefined);
    if (form) setOpened({ form, isPending: !!needReceipt });
  }

  async function remove(operation: 'delShare' | 'delReceiptShare', shareId: string) {
    if (!(await systemAlert({ title: t('remove_permissions'), content: `${t('want_to_delete_share')}？`, danger: true }))) return;
    await isAccepted(ServiceApi[operation]({ shareId }, BLOCKING));
  }

  const givenCards = given.data?.lst?.map(({ homeId, homeName = '', lst = [] }) => (
    <Card key={homeId}>
      <Fold title={homeName} open={homeId === openHomeId} onToggle={() => setOpenHomeId(homeId === openHomeId ? undefined : homeId)}>
        {lst.map(({ uuid, memberName, memberDesc, authStatusMsg }) => (
          <ShareRow
            key={uuid}
            topLine
            title={[memberName, memberDesc].join(' ').trim()}
            state={authStatusMsg}
            onPress={() => setOpened({ id: uuid, homeId })}
            onDelete={() => void remove('delShare', uuid)}
          />
        ))}
      </Fold>
    </Card>
  ));

  const receivedCards = received.data?.lst?.map((share) => (
    <Card key={share.uuid}>
      <ShareRow
        title={share.homeName ?? ''}
        explain={share.receiptMsg}
        state={t(share.needReceipt ? 'to_be_accepted' : 'accepted')}
        isAccepted={!share.needReceipt}
        onPress={() => oneAtATime(() => openReceived(share))}
        onDelete={() => void remove('delReceiptShare', share.uuid)}
      />
    </Card>
  ));

  const cards = (tab === Tab.given ? givenCards : receivedCards) ?? [];
  const add = given.data?.canAdd ? () => goTo('AuthSaveScreen') : undefined;
  const header = (
    <View style={{ paddingTop: top }}>
      <HeaderBar
        left={<HeaderBackButton onPress={leave} />}
        title={<TabBar names={[t('shares_given'), t('shares_received')]} index={tab} onIndex={showTab} />}
      >
        {add ? <HeaderRightButton text={t('add')} iconName="common_add" iconSize={60} onPress={add} /> : null}
      </HeaderBar>
    </View>
  );
  const dialog = { sections, onSections: setSections, onClose: () => setOpened(undefined) };

  return (
    <BasePage customHeader={header}>
      {shown.data ? (
        <PullToRefresh key={tab} disabled={tab !== Tab.given} onRefresh={given.refresh}>
          <ScrollView contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom + size(40) }}>
            {cards.length > 0 ? (
              <CardColumns cards={cards} />
            ) : (
              <CommonEmptyView type="common" title={t('no_data')} onPicture={tab === Tab.given ? add : undefined} />
            )}
          </ScrollView>
        </PullToRefresh>
      ) : (
        <NotLoaded {...shown} />
      )}
      {opened && ('form' in opened ? <ReceivedShareDialog {...dialog} {...opened} /> : <GivenShareDialog {...dialog} {...opened} />)}
    </BasePage>
  );
}
