import { ScrollView, View } from 'react-native';
import { Button } from '#/common/button/Button';
import type { GlyphName } from '#/common/display/AppIcon';
import { SearchEntry } from '#/common/input/SearchEntry';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { usePageDevice } from '../../../page/context';
import { useStartedHost } from '../../useMusicHost';
import { backAudioModes } from '../player/players';
import { LibraryFrame, MediaModeRow } from './LibraryFrame';
import { openPlace } from './openPlace';
import type { SectionName } from './requests';

const entries: readonly { type: SectionName; title: TextKey; icon: GlyphName }[] = [
  { type: 'cloudMusic', title: 'cloud_music', icon: 'music_music' },
  { type: 'localMusic', title: 'local_music', icon: 'music_folder' },
  { type: 'newSongs', title: 'new_songs', icon: 'music_newsong' },
  { type: 'favorites', title: 'my_collect', icon: 'music_fav' },
  { type: 'newsCate', title: 'news_information', icon: 'music_rank' },
  { type: 'storyCate', title: 'language_programs', icon: 'music_audio' },
  { type: 'radio', title: 'combined_music_radio_station', icon: 'music_fm' },
];

/** The page of an older BackAudio host: what it does, and the way into its library. */
export default function BackAudio() {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();
  useStartedHost(device);
  const power = useFun(device, 'switch');
  const isWide = useIsWide();
  return (
    <LibraryFrame device={device}>
      <ScrollView contentContainerStyle={[styles.page, isWide && styles.columns]}>
        <View style={isWide && styles.column}>
          <Card>
            <ListSettingItem title={t('channel_switch1')} toggle={{ value: power.on, onChange: () => power.send(!power.on) }} />
            <WorkMode device={device} />
            {checkParseInt(device.properties?.multi_media) === 1 ? <MediaModeRow device={device} /> : null}
          </Card>
        </View>
        <View style={isWide && styles.column}>
          <View style={styles.search}>
            <SearchEntry label={t('search')} onPress={() => goTo('BackSearch', { deviceId: device.uuid, isFromOld: true })} />
          </View>
          <Card>
            {entries.map(({ type, title, icon }, index) => (
              <ListSettingItem
                key={type}
                topLine={index > 0}
                icon={icon}
                title={t(title)}
                onPress={() => openPlace(device.uuid, { type })}
              />
            ))}
          </Card>
        </View>
      </ScrollView>
    </LibraryFrame>
  );
}

const PARTY = 3;

function WorkMode({ device }: { device: DeviceRecord }) {
  const t = useText();
  const styles = useStyles();
  const mode = checkParseInt(useFun(device, 'wmode').value, -1);
  const inParty = mode === PARTY;
  // Only sent: the host says in its own words which mode it is in then.
  const toggle = () => applyWrites(device.uuid, [{ funNo: 'wmode', value: JSON.stringify({ [PARTY]: String(!inParty) }), sendOnly: true }]);
  return (
    <ListSettingItem topLine title={t('current_work_mode')} explain={backAudioModes(t)[mode]}>
      <Button
        small
        kind={inParty ? 'danger' : 'quiet'}
        label={t(inParty ? 'music_disband_party' : 'music_create_party')}
        style={styles.party}
        onPress={toggle}
      />
    </ListSettingItem>
  );
}

const useStyles = makeStyles((_, size) => ({
  page: { paddingTop: size(20), paddingBottom: size(60) },
  // As in a `SettingList`.
  columns: { flexDirection: 'row', justifyContent: 'center' },
  column: { width: size(750), flexShrink: 1, marginHorizontal: -size(18) },
  search: { marginTop: size(20), paddingHorizontal: size(28), flexDirection: 'row' },
  party: { width: 'auto', minHeight: size(64) },
}));
