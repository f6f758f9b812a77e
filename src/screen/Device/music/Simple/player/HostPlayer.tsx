import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { Progress } from '../../nowPlaying/Progress';
import { PlayerAction } from '../../nowPlaying/PlayerAction';
import { TurningCover } from '../../Turning';
import { useMusicInfo } from '../../useMusicHost';
import { SongWords } from '../../nowPlaying/SongWords';
import { VolumeColumn } from './VolumeColumn';

type Props = {
  device: DeviceRecord;
  /** Over the cover: the source, a power key. */
  top: ReactNode;
  /** Between the song's name and its progress. */
  tools?: ReactNode;
  /** The last key of the transport row. */
  end: ReactNode;
  /** The volume can't be moved. */
  off?: boolean;
};

/** What a host plays, with its cover and its volume side by side. */
export function HostPlayer({ device, top, tools, end, off }: Props) {
  const styles = useStyles();
  const { info, plays } = useMusicInfo(device);
  return (
    <>
      {top}
      <View style={styles.stage}>
        <View style={styles.balance} />
        <TurningCover uri={info.imgItem} diameter={400} secondsATurn={15} turns={plays && device.online !== false} />
        <VolumeColumn device={device} disabled={off} />
      </View>
      <SongWords title={info.title} singer={info.singer} />
      {tools}
      <Progress device={device} />
      <PlayerAction device={device} end={end} />
    </>
  );
}

const useStyles = makeStyles((_, size) => ({
  stage: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  balance: { width: size(100) },
}));
