import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { pickerShow } from '#/common/overlay/picker';
import { Press } from '#/common/button/Press';
import { checkParseInt } from '#/core/format/check';
import { getDeviceFunValidValsArray } from '#/device/funs';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { turnWheel } from '../../../setting/kit/askRow';
import { CommonSwitchIconBtn } from '../../kit/CommonSwitchIconBtn';
import { useOpened } from '../../kit/ModeControl';
import { PanelCard } from '../../kit/PanelCard';
import { Fold, Gap, PanelColumn } from '../../kit/PanelColumn';
import { PowerPill } from '../../kit/PowerPill';
import { SliderModal } from '../../kit/SliderModal';
import { StagePicture } from '../../kit/StagePicture';
import { usePanelDevice } from '../../kit/usePanelDevice';

const PLAYING = '4';
const PAUSED = '3';

/** The programmes in five groups, for a first wheel that isn't 256 rows long. */
const programmes = [0, 51, 101, 151, 201].map((from, group, starts) => {
  const to = (starts[group + 1] ?? 256) - 1;
  return { [`${from}-${to}`]: Array.from({ length: to - from + 1 }, (_, place) => from + place) };
});

/** A display that plays numbered programmes. */
export default function AdPlayer() {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useScreenScale();
  const { device, values, on, nameOf, write } = usePanelDevice();
  const [bright, openBright] = useOpened();
  const [volume, openVolume] = useOpened();
  const plays = values.playstatus === PLAYING;
  const percent = (funNo: FunKey) => `${checkParseInt(values[funNo])}%`;

  async function chooseProgramme() {
    const title = t('切换指定节目');
    const [, programme] = (await pickerShow(title, [], programmes)) ?? [];
    if (programme !== undefined) write([{ funNo: 'playspecifyprogram', value: programme }]);
  }
  async function chooseMode() {
    const modes = getDeviceFunValidValsArray(device, 'playmode').map(({ value, name }) => ({ value, label: name }));
    const mode = await turnWheel(t('选择播放模式'), modes, values.playmode);
    if (mode !== undefined) write([{ funNo: 'playmode', value: mode }]);
  }

  const key = { btnSize: 80, iconSize: 60, style: styles.key };
  return (
    <PanelColumn
      footer={
        <View style={[styles.foot, { paddingBottom: bottom + size(20) }]}>
          <PowerPill on={on} onPress={() => write([{ funNo: 'switch', value: !on }])} />
        </View>
      }
    >
      <StagePicture name="panel/media/adplayer" width={400} dimmed={!on} />
      <Text style={styles.status}>{on ? t(plays ? '播放中' : '暂停播放') : ''}</Text>
      <Fold />
      <Gap weight={1} />
      <PanelCard style={styles.keys}>
        <CommonSwitchIconBtn {...key} funNo="program_up" text={t('上一节目')} trueIconName="adplayer_prev" />
        <CommonSwitchIconBtn
          {...key}
          funNo="playstatus"
          text={t(plays ? 'pause' : 'play')}
          trueIconName={plays ? 'adplayer_pause' : 'adplayer_play'}
          onPress={() => write([{ funNo: 'playstatus', value: plays ? PAUSED : PLAYING }])}
        />
        <CommonSwitchIconBtn {...key} funNo="program_down" text={t('下一节目')} trueIconName="adplayer_next" />
        <CommonSwitchIconBtn {...key} funNo="mute" text={t('mute')} trueIconName="adplayer_mute" />
      </PanelCard>
      <View style={styles.tiles}>
        <Tile title={t('brightness')} value={percent('bright')} glyph="adplayer_bright" onPress={openBright} />
        <Tile title={t('vol')} value={percent('vol')} glyph="adplayer_vol" onPress={openVolume} />
        <Tile title={t('切换指定节目')} value={String(checkParseInt(values.playspecifyprogram))} onPress={() => void chooseProgramme()} />
        <Tile title={t('播放模式')} value={nameOf('playmode')} onPress={() => void chooseMode()} />
      </View>
      <Gap weight={2} />
      <SliderModal {...bright} usual={{ min: 0, max: 100 }} funNo="bright" text={t('brightness')} unit="%" />
      <SliderModal {...volume} usual={{ min: 0, max: 100 }} funNo="vol" text={t('vol')} unit="%" />
    </PanelColumn>
  );
}

type TileProps = { title: string; value: string; glyph?: GlyphName; onPress: () => void };

function Tile({ title, value, glyph, onPress }: TileProps) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press aria-label={`${title}: ${value}`} style={styles.tile} onPress={() => onPress()}>
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
      </View>
      <AppIcon name={glyph ?? 'common_next'} size={size(glyph ? 60 : 32)} color={glyph ? theme.textDefault : theme.listTextRightIcon} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  status: { minHeight: size(50), fontSize: size(28), color: theme.listTextSub },
  keys: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: size(30) },
  key: { width: size(150) },
  tiles: { width: size(694), maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: size(20) },
  tile: {
    width: size(337),
    minHeight: size(186),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: size(30),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  words: { flex: 1, gap: size(12) },
  title: { fontSize: size(28), fontWeight: '500', color: theme.textDefault },
  value: { fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.listTextSub },
  foot: { minHeight: size(150), alignItems: 'center', justifyContent: 'center' },
}));
