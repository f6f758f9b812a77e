import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonImage } from '#/common/display/CommonImage';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { applyWrites } from '#/core/home/control';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { useRouteHost } from '../../useRouteHost';
import { HostPage } from '../HostPage';
import { LibraryTab, type LibraryTabName } from './LibraryTab';

const tabs = [
  { name: 'favourites', label: 'local_fav' },
  { name: 'playLists', label: 'local_playList' },
  { name: 'recent', label: 'recently_played1' },
  { name: 'collect', label: 'collect_playlist' },
  { name: 'build', label: 'self_playlist' },
] as const satisfies readonly { name: LibraryTabName; label: string }[];

/** The music service's account on a Hope host. */
export default function HopeQQMine({ params: { deviceId } }: { params: ParamsOf<'HopeQQMine'> }) {
  const t = useText();
  const styles = useStyles();
  const device = useRouteHost(deviceId);
  const [index, setIndex] = useState(0);

  // The host then looks up the account's membership. A link may name any device, and only one of this home has a page type.
  const inFront = useIsFocused();
  const isHope = !!device.pageType?.startsWith('hope');
  const checkMembership = useEffectEvent(() =>
    applyWrites(deviceId, [{ funNo: 'qqmusic_vip', value: true, sendOnly: true }], { silent: true }),
  );
  useEffect(() => {
    if (inFront && isHope) checkMembership();
  }, [inFront, isHope]);

  return (
    <HostPage family="hope" device={device} title={t('mine')}>
      <View style={styles.account}>
        <CommonImage name="common/member" style={styles.person} />
        <Button
          small
          kind="quiet"
          label={t('退出')}
          style={styles.exit}
          onPress={() => applyWrites(deviceId, [{ funNo: 'qqmusic_quit', value: true }])}
        />
      </View>
      <TabBar names={tabs.map(({ label }) => t(label))} index={index} onIndex={setIndex} />
      <Pager
        count={tabs.length}
        index={index}
        onIndex={setIndex}
        page={(each) => <LibraryTab queues name={tabs[each]!.name} device={device} />}
      />
    </HostPage>
  );
}

const useStyles = makeStyles((_, size) => ({
  account: { margin: size(40), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  person: { width: size(100), height: size(100), borderRadius: size(50) },
  exit: { width: size(180), minHeight: size(64), alignSelf: 'center' },
}));
