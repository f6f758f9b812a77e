import type { ReactNode } from 'react';
import { BasePage } from '#/common/page/BasePage';
import type { DeviceRecord } from '#/service/records';
import { MusicPlayerBar } from '../MusicPlayerBar';
import { MusicVolumeModal } from '../MusicVolumeModal';
import { useListChanges } from '../useListChanges';

/** By page type, for whom a page is made. */
const families = { hope: ['hope', 'hopeqq', 'hope_qq'], miyue: ['miyue'] };

type Props = { device: DeviceRecord; family: keyof typeof families; title?: string; customHeader?: ReactNode; children: ReactNode };

/** A page of a host's library, over what the host plays. It stays empty for any other device, which a link may name. */
export function HostPage({ device, family, title, customHeader, children }: Props) {
  useListChanges(device.uuid);
  const fits = families[family].includes(device.pageType ?? '');
  return (
    <BasePage showLightBg headerTitle={title} customHeader={customHeader} showEmpty={!fits}>
      {children}
      <MusicPlayerBar progress="ring" device={device} />
      <MusicVolumeModal device={device} />
    </BasePage>
  );
}
