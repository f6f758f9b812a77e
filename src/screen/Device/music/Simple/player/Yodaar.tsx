import { useEffect } from 'react';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { Behind } from '../../../page/Behind';
import { usePageDevice } from '../../../page/context';
import { colors } from '../../colors';
import { MusicButton } from '../../MusicButton';
import { MusicVolumeModal } from '../../MusicVolumeModal';
import { CoverBackdrop } from '../../nowPlaying/CoverBackdrop';
import { useFunPicker } from '../../useFunPicker';
import { useMusicInfo, useStartedHost } from '../../useMusicHost';
import { HostPlayer } from './HostPlayer';
import { PlayerTop } from './PlayerTop';
import { yodaarSources } from './players';

/** The page of a Yodaar host, which has no lists: only what it plays. */
export default function Yodaar() {
  const t = useText();
  const { theme } = useTheme(colors);
  const device = usePageDevice();
  const { changeBg } = device;
  useStartedHost(device);
  useEffect(() => changeBg?.(undefined, 'panel/music/music_overlay'), [changeBg]);
  const { info } = useMusicInfo(device);
  const names = yodaarSources(t);
  const source = useFunPicker(device, 'source', t('select_source'), names);
  const power = useFun(device, 'switch');
  return (
    <>
      <Behind>
        <CoverBackdrop cover={info.imgItem} />
      </Behind>
      <HostPlayer
        device={device}
        top={
          <PlayerTop source={names[Number(source.value)] ?? ''} onPress={source.pick}>
            <MusicButton
              label={t(power.on ? 'device_off' : 'device_on')}
              glyph="common_switch"
              width={52}
              color={power.on ? theme.logo : theme.onCoverFill}
              onPress={() => power.send(!power.on)}
            />
          </PlayerTop>
        }
        end={null}
      />
      <MusicVolumeModal device={device} />
    </>
  );
}
