// What stands in the place of the favourites.
import { useEffect, useState } from 'react';
import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { getHomeId } from '#/core/account/session';
import { useBusValue } from '#/core/events/useBusValue';
import { getDeviceList } from '#/core/home/devices';
import { useMayEditHome } from '#/core/home/rights';
import { getDeviceListLastTime } from '#/core/storage/settings';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { openAdding, openImport } from './favourites';
import { loadHomePage, onLoadFailure } from './load';

/**
 * Only after this time is the loading logo shown. A quick answer would make it flash, and its player would be downloaded at the same time
 * as the answer.
 */
const LOGO_DELAY_MS = 400;

/** For a home that this phone has not seen yet. */
export function NoPage() {
  const t = useText();
  const [state, setState] = useState<'asking' | 'slow' | 'failed'>('asking');
  useEffect(() => onLoadFailure((homeId) => homeId === getHomeId() && setState('failed')), []);
  useEffect(() => {
    if (state !== 'asking') return;
    const timer = setTimeout(() => setState('slow'), LOGO_DELAY_MS);
    return () => clearTimeout(timer);
  }, [state]);

  function retry() {
    setState('asking');
    void loadHomePage();
  }

  if (state === 'failed') return <LoadFailed title={t('request_wrong')} retry={retry} />;
  return state === 'slow' ? <CommonListLoading /> : null;
}

export function NoFavourites() {
  const styles = useStyles();
  const t = useText();
  const hasDevices = useBusValue(['devices_refresh'], () => getDeviceList().length > 0 || !getDeviceListLastTime());
  const mayAddDevice = useMayEditHome() !== false;
  const add = hasDevices || mayAddDevice ? () => void (hasDevices ? openAdding() : goTo('WirelessDeviceListScreen')) : undefined;
  return (
    <CommonEmptyView type={add ? 'device' : 'data'} onPicture={add}>
      {add ? <Button label={t(hasDevices ? '添加常用' : 'add_device')} style={styles.button} onPress={add} /> : null}
      <Button kind="quiet" label={t('home_recommend_import_config')} style={styles.button} onPress={() => void openImport()} />
    </CommonEmptyView>
  );
}

const useStyles = makeStyles((_, size) => ({ button: { marginBottom: size(24) } }));
