import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { applyWrites } from '#/core/home/control';
import { requestHost } from '#/core/music/hostRequests';
import { checkHasFun } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { PanelSheet } from '../kit/PanelSheet';
import { AppGrid } from './shared/AppGrid';
import { appsQuestion, type PlayerApp } from './shared/apps';

/** The apps on a player, which it uploads when the sheet is opened. Meanwhile, and when that fails, the last list stays. */
export function useInstalledApps() {
  const device = usePageDevice();
  const [visible, setVisible] = useState(false);
  const [apps, setApps] = useState<readonly PlayerApp[]>();
  const [failed, setFailed] = useState(false);
  const asked = useRef<AbortController>(undefined);

  async function open() {
    setVisible(true);
    setFailed(false);
    if (!checkHasFun(device, 'AppList')) return setApps([]);
    asked.current?.abort();
    const controller = new AbortController();
    const { signal } = controller;
    asked.current = controller;
    const { request, announce, parse } = appsQuestion;
    // The request shows its own failure.
    const answer = await requestHost(device.uuid, request, { announce, signal }).catch(() => undefined);
    if (signal.aborted) return;
    if (answer === undefined) setFailed(true);
    else setApps(parse(answer));
  }

  return { open: () => void open(), sheet: { visible, apps, failed, retry: () => void open(), onClose: () => setVisible(false) } };
}

export function InstalledApps({ visible, apps, failed, retry, onClose }: ReturnType<typeof useInstalledApps>['sheet']) {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();

  function content() {
    if (!apps) return failed ? <LoadFailed retry={retry} /> : <CommonListLoading />;
    if (apps.length === 0) return <CommonEmptyView type="common" title={t('no_data')} />;
    return <AppGrid apps={apps} onPress={({ packeName }) => applyWrites(device.uuid, [{ funNo: 'app', value: packeName }])} />;
  }
  return (
    <PanelSheet name={t('app_list')} visible={visible} onClose={onClose} style={styles.sheet}>
      <Text role="heading" style={styles.title}>
        {t('app_list')}
      </Text>
      {content()}
    </PanelSheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  sheet: { height: '80%' },
  title: { padding: size(30), textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.titleTextColor },
}));
