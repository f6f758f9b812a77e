import { View } from 'react-native';
import { ServiceApi } from '#/core/request/ServiceApi';
import * as keys from '#/device/remoteScene';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { KeyGrid } from '../../kit/keys/KeyGrid';
import { RingPad } from '../../kit/keys/RingPad';
import { Rocker } from '../../kit/keys/Rocker';
import { RemoteBody } from '../RemoteBody';

/** A press runs the scene that is bound to the key, and holding the key opens what it is bound to. */
export default function SceneRemote() {
  const styles = useStyles();
  const { theme } = useTheme();
  const deviceId = usePageDevice().uuid;

  function press({ funNo = 'keyclick', funVal = '1' }: keys.SceneKey) {
    // The request shows its own failure.
    ServiceApi.triggerRemoteFunScene({ deviceId, funNo, funVal }).catch(() => {});
  }
  const open = ({ funNo, funVal }: keys.SceneKey) => goTo('RemoteConfig', { deviceId, funNo, funVal });
  const handlers = { press, longPress: open };
  return (
    <RemoteBody
      above={
        <KeyGrid
          {...handlers}
          columns={3}
          rowGap={50}
          keys={keys.upperKeys}
          colorOf={({ funNo }) => (funNo === 'switch' ? theme.logo : undefined)}
        />
      }
      ring={<RingPad keys={keys.ringKeys} press={press} hold={(key, held) => held && open(key)} centreText={50} />}
    >
      <KeyGrid {...handlers} columns={3} keys={keys.menuKeys} />
      <View style={styles.row}>
        <Rocker {...handlers} keys={keys.rockers.channel} label="CH" />
        <KeyGrid {...handlers} columns={1} rowGap={60} keys={keys.betweenRockers} style={styles.middle} />
        <Rocker {...handlers} keys={keys.rockers.volume} label="VOL" />
      </View>
      <KeyGrid {...handlers} columns={4} keys={keys.colorKeys} />
      <KeyGrid {...handlers} columns={3} rowGap={50} keys={keys.digitKeys} />
    </RemoteBody>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  middle: { alignSelf: 'center' },
}));
