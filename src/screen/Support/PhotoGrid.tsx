import { ActivityIndicator, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { NarrowText } from '#/common/display/NarrowText';
import { viewPhotos } from '#/common/display/viewPhotos';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = {
  urls: readonly string[];
  /** Given in the form, where photos are added and removed. `uploading` counts those that are still on their way. */
  edit?: { uploading: number; add: () => unknown; remove: (index: number) => void };
};

export function PhotoGrid({ urls, edit }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const nameOf = (index: number) => t('photo_number', { index: index + 1, count: urls.length });
  return (
    <View style={styles.grid}>
      {urls.map((url, index) => (
        <View key={index} style={styles.cell}>
          <Press aria-label={nameOf(index)} style={styles.tile} onPress={() => viewPhotos({ urls, start: index, canSave: !edit })}>
            <CommonImage name="empty/no_net_dark" uri={url} fills />
          </Press>
          {edit ? (
            <Press
              aria-label={`${t('delete')}: ${nameOf(index)}`}
              hitSlop={size(12)}
              style={styles.remove}
              onPress={() => edit.remove(index)}
            >
              <CommonImage name="common/delete" style={styles.badge} />
            </Press>
          ) : null}
        </View>
      ))}
      {Array.from({ length: edit?.uploading ?? 0 }, (_, index) => (
        <View key={index} style={styles.cell}>
          <View style={styles.tile}>
            <ActivityIndicator aria-label={t('loading_tip')} color={theme.logo} />
          </View>
        </View>
      ))}
      {edit ? (
        <View style={styles.cell}>
          <Press style={styles.tile} onPress={() => edit.add()}>
            <CommonImage name="common/camera_add" style={styles.camera} />
            <NarrowText width={126} numberOfLines={2} style={styles.add}>
              {t('take_photo_upload')}
            </NarrowText>
          </Press>
        </View>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', height: size(170), justifyContent: 'center' },
  tile: {
    width: size(140),
    height: size(140),
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(6),
    overflow: 'hidden',
    borderRadius: size(16),
    backgroundColor: theme.afterSaleCameraBgColor,
  },
  remove: { position: 'absolute', top: size(2), left: size(112) },
  badge: { width: size(40), height: size(40) },
  camera: { width: size(52), height: size(52) },
  add: { paddingHorizontal: size(6), textAlign: 'center', fontSize: size(20), color: theme.listTextSub },
}));
