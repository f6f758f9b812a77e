import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme, Zoom } from '#/theme/theme';
import { useZoom } from '#/theme/useScreenScale';
import { MusicColumn } from '../../nowPlaying/MusicColumn';
import { Progress } from '../../nowPlaying/Progress';
import { PlayerAction } from '../../nowPlaying/PlayerAction';
import { TurningCover } from '../../Turning';
import { useMusicInfo } from '../../useMusicHost';
import { SongWords } from '../../nowPlaying/SongWords';
import { VolumeColumn } from './VolumeColumn';

/** The volume with its mute button, which is the tallest part of the stage. */
const HEIGHT = 480;

type Props = {
  device: DeviceRecord;
  /** Over the cover: the source, a power button. */
  top: ReactNode;
  /** Between the song's name and its progress. */
  tools?: ReactNode;
  /** The last button of the transport row. */
  end: ReactNode;
  /** The volume can't be moved. */
  off?: boolean;
};

/** What a host plays, with its cover and its volume side by side. */
export function HostPlayer({ device, top, tools, end, off }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const { info, moves } = useMusicInfo(device);
  const [height, setHeight] = useState(size(HEIGHT));
  const zoom = useZoom();
  const stage = (
    <View style={styles.stage} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <Zoom by={Math.min(zoom, height / size(HEIGHT))}>
        <Stage>
          <TurningCover uri={info.imgItem} diameter={400} secondsATurn={15} turns={moves} />
          <VolumeColumn device={device} disabled={off} />
        </Stage>
      </Zoom>
    </View>
  );
  return (
    <MusicColumn top={top} stage={stage}>
      <SongWords title={info.title} singer={info.singer} />
      {tools}
      <Progress device={device} />
      <PlayerAction device={device} end={end} />
    </MusicColumn>
  );
}

/** A component of its own, so that it takes its sizes from the `Zoom` around it. */
function Stage({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.balance} />
      {children}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { width: size(690), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  balance: { width: size(100) },
}));
