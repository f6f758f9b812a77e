import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { getHomeId } from '#/core/account/session';
import { useIsUnreachable } from '#/core/home/unreachable';
import { useDevice } from '#/core/home/useDevice';
import { useScreenHome } from '#/core/loading/screenHome';
import { useLoad } from '#/core/loading/useLoad';
import { staleReply } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { pageOf } from '#/device/page';
import type { PictureName } from '#/img/picture';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { WhiteStatusBar } from '#/navigation/WhiteStatusBar';
import { useTheme } from '#/theme/theme';
import { BehindSlot, createBehindSlot } from './Behind';
import { DeviceInfoContext, type DeviceInfo } from './context';
import { DeviceHeader } from './DeviceHeader';
import { DeviceTabs } from './DeviceTabs';
import { EdgeBack } from './EdgeBack';
import { backgroundOf, type Background } from './GifConfig';
import { PageBackground } from './PageBackground';
import { Panel } from './Panel';

const PLAIN: { entry?: Background; picture?: PictureName; mode: string } = { mode: '' };

/** The route is given another device when one page leads to the next; nothing of the first may stay. */
export default function DeviceDetail({ params }: { params: ParamsOf<'DeviceDetail'> }) {
  return <Page key={params.deviceId} {...params} />;
}

function Page({ deviceId, title, fromType, videoId }: ParamsOf<'DeviceDetail'>) {
  const { scheme, size } = useTheme();
  const t = useText();
  const { top } = useSafeAreaInsets();
  const device = useDevice(deviceId, true);
  const isUnreachable = useIsUnreachable(deviceId);
  const homeId = useScreenHome();
  const detail = useLoad(
    async (options) => {
      // It slides away because the home was left, and the next one doesn't know this device.
      if (homeId !== getHomeId()) throw staleReply;
      return ServiceApi.getDeviceDetail({ deviceId }, options);
    },
    [deviceId],
  );
  const [index, setIndex] = useState(0);
  const [swipes, setSwipeEnabled] = useState(true);
  const [titleContent, setTitleContent] = useState<ReactNode>();
  const [background, setBackground] = useState(PLAIN);
  // Panels name these in their effects, so they are made once.
  const [{ behind, changeBg, toStatistics }] = useState(() => ({
    behind: createBehindSlot(),
    changeBg: (entry?: Background, picture?: PictureName) =>
      setBackground(({ mode }) => ({ entry, picture, mode: entry || picture ? (entry?.key ?? '') : mode })),
    toStatistics: () => setIndex(2),
  }));

  // Not by `uuid` alone: the properties may come first, and make a record of their own.
  const isKnown = !!device.pageType || !!(device.uuid && detail.data);
  /** Deleted meanwhile, or of another home. */
  const isGone = !isKnown && !detail.loading && !detail.failed;

  const { entry, picture, mode } = isGone ? PLAIN : background;
  const hasBg = index === 0 && !!(entry ?? picture);
  const sheetColors = backgroundOf(mode)?.sheet?.[scheme];
  const info: DeviceInfo = {
    ...device,
    ...(isUnreachable && { online: false }),
    uuid: deviceId,
    hasBg,
    bgMode: mode,
    sheetColors,
    videoId,
    changeBg,
    toStatistics,
    setSwipeEnabled,
    setTitleContent,
  };
  const short = fromType === 'sceneSetting';
  // The cached record stands in until the page's own is there, and for good when that fails.
  const { whole, panel } = pageOf({ ...device, ...detail.data });

  function body() {
    if (isKnown) return whole ? <Panel name={panel} /> : <DeviceTabs index={index} onIndex={setIndex} swipes={swipes} short={short} />;
    if (detail.loading) return <CommonListLoading />;
    return isGone ? (
      <CommonEmptyView type="device" title={t('device_deleted')} style={{ paddingBottom: size(176) }} />
    ) : (
      <LoadFailed retry={detail.reload} />
    );
  }

  const header = (
    <>
      <PageBackground entry={entry} picture={picture} shown={index === 0} />
      <View style={{ paddingTop: top }}>
        <DeviceHeader deviceId={deviceId} title={detail.data?.name || title} content={titleContent} plain={short} gone={isGone} />
      </View>
    </>
  );
  return (
    <DeviceInfoContext value={info}>
      <BehindSlot value={behind}>
        <BasePage showLightBg customHeader={header}>
          {body()}
          <EdgeBack />
          {hasBg ? <WhiteStatusBar /> : null}
        </BasePage>
      </BehindSlot>
    </DeviceInfoContext>
  );
}
