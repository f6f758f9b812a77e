import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PageBody } from '#/common/page/PageBody';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useRouteHost } from '../../../music/useRouteHost';
import { usePlayerVolume } from './usePlayerVolume';
import { VideoPlayerBar } from './VideoPlayerBar';
import { VideoVolumeModal } from './VideoVolumeModal';

/** The player that a route names. Its address and serial number come from its own record, never from a link. */
export const useRoutePlayer = (deviceId: string) => useRouteHost(deviceId, true);

/** The frame of every page about a player's films: what it plays now stays at the foot, and the phone's volume keys reach it. */
export function PlayerPage({ player, children }: { player: Partial<DeviceRecord>; children: ReactNode }) {
  const styles = useStyles();
  return (
    <PageBody>
      <View style={styles.content}>{children}</View>
      <VideoPlayerBar device={player} newPage />
      <VideoVolumeModal volume={usePlayerVolume(player)} />
    </PageBody>
  );
}

const useStyles = makeStyles(() => ({ content: { flex: 1 } }));
