import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { requestHost } from '#/core/music/hostRequests';
import { usePages } from '#/core/loading/usePages';
import { ServiceApi } from '#/core/request/ServiceApi';
import { firstText, type Song } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { colors } from '../../colors';
import { SongList } from '../../SongList';
import { songsIn, type SongRow } from '../../songRow';
import { SectionPage } from './LibraryFrame';
import { openPlace } from './openPlace';
import type { Place } from './requests';
import { playOnBack } from './useLibrary';

const SYNCHRONIZING = '1';

/** A folder on the host. Each opens above its parent, so the way back always leads out of it. */
export function LocalMusic({ device, place: { id } }: { device: DeviceRecord; place: Omit<Place, 'type'> }) {
  const t = useText();
  const styles = useStyles();
  const deviceId = device.uuid;
  const syncing = useFun(device, 'syncstatus').value === SYNCHRONIZING;

  async function load() {
    const { code, obj } = await ServiceApi.getBSMusicPathDTO({ deviceId, ...(id !== undefined && { folderId: String(id) }) });
    if (code !== '200' || !obj) throw new Error('The folder did not load.');
    const folder = Object(obj) as Song;
    const rows = [
      ...songsIn(folder.folderList).map((each): SongRow => {
        const title = firstText(each, 'pathName');
        return {
          title,
          glyph: 'folder',
          opens: true,
          onPress: () => openPlace(deviceId, { type: 'localMusic', id: idIn(each, 'id'), title }),
        };
      }),
      ...songsIn(folder.fileList).map((media): SongRow => ({
        title: firstText(media, 'pathName'),
        onPress: () => playOnBack(deviceId, { type: 'local', media }),
      })),
    ];
    return { items: [{ path: firstText(folder, 'fullPath'), rows }], more: false };
  }
  const pages = usePages(load, [deviceId, id]);
  const folder = pages.items.at(0);
  return (
    <SectionPage device={device} title={t('local_music')}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.path}>
          {`${t('current_file_path')}: ${folder?.path ?? ''}`}
        </Text>
        <Press hitSlop={20} onPress={() => void requestHost(deviceId, { type: 'local' }, { old: true, silent: true }).catch(() => {})}>
          <Text style={styles.sync}>{t(syncing ? 'synchronizing' : 'sync_completed')}</Text>
        </Press>
      </View>
      <SongList pages={{ ...pages, items: folder?.rows ?? [] }} />
    </SectionPage>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  head: {
    minHeight: size(88),
    marginHorizontal: size(40),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(24),
    borderBottomWidth: size(1),
    borderColor: theme.listLine,
  },
  path: { flex: 1, fontSize: size(26), color: theme.text9 },
  sync: { fontSize: size(26), color: theme.playingText },
}));
