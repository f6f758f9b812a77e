import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { ScreenContext } from '#/common/overlay/screens';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { askForHome } from '#/core/channel/catchUp';
import { useMainPage } from '#/core/home/mainPage';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { onForeground } from '#/platform/appState';
import { usePoll } from '#/platform/usePoll';
import type { MainPageInfo } from '#/service/main';
import { makeStyles } from '#/theme/theme';
import { showInvitations } from '../../Homes/shared/invitations';

/** Whether the account belongs to no home yet. Before the first main page nobody knows. */
export const isHomeless = (page: MainPageInfo | undefined) => !!page && !page.homeId;
export const useIsHomeless = () => isHomeless(useMainPage());

const createHome = () => goTo('AddHomeScreen');

const openShares = () => goTo('AuthListScreen', { from: 'notify' });

const LOOK_MS = 10_000;

/** The user may be looking at this page while somebody invites them. No push reaches an account without a home, so it asks. */
function useLookout(reloadShares: () => void) {
  const screen = use(ScreenContext);
  usePoll(useIsFocused(), LOOK_MS, () => {
    reloadShares();
    showInvitations({ onlyNew: true, screen }).catch(() => {});
    // Another phone of the user may have created or joined one.
    askForHome();
  });
}

/** The first share that waits for the user's answer. */
function useOfferedShare() {
  const { data, reloadSilently } = useLoad(() => ServiceApi.getReceiptManageList({}, { silent: true }), [], {
    shows: 'homes',
    retries: true,
  });
  useLookout(reloadSilently);
  // The app may have been away when the share was offered.
  const lookAgain = useEffectEvent(reloadSilently);
  useEffect(() => onForeground(() => lookAgain()), []);
  return data?.lst?.find(({ needReceipt }) => needReceipt);
}

/** What a new account sees in every tab. A guest is led to what was shared with them. */
export function NoHome() {
  const styles = useStyles();
  const t = useText();
  const share = useOfferedShare();
  const create = <Button small kind={share && 'quiet'} label={t('combined_create_family')} onPress={createHome} />;
  if (!share)
    return (
      <CommonEmptyView type="home" onPicture={createHome}>
        <Text style={styles.tip}>{t('no_home_tip')}</Text>
        {create}
      </CommonEmptyView>
    );
  return (
    <CommonEmptyView type="home" onPicture={openShares}>
      <Text style={styles.tip}>{[t('home_shared_with_you'), share.homeName, share.receiptMsg].filter(Boolean).join('\n')}</Text>
      <View style={styles.buttons}>
        <Button small label={t('look_up')} onPress={openShares} />
        {create}
      </View>
    </CommonEmptyView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  buttons: { gap: size(30) },
  tip: { marginBottom: size(50), textAlign: 'center', fontSize: size(28), lineHeight: size(40), color: theme.listTextSub },
}));
