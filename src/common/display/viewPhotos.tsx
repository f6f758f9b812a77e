import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Press } from '../button/Press';
import { colors } from '../colors';
import { choose } from '../overlay/choose';
import { Sheet } from '../overlay/Sheet';
import { show } from '../overlay/show';
import { Pager } from '../page/Pager';
import { CommonImage } from './CommonImage';
import { savePicture } from './savePicture';
import { Zoomable } from './Zoomable';

type Photos = {
  urls: readonly string[];
  /** The photo to begin with. */
  start?: number;
  /** A long press offers to save the photo. */
  canSave?: boolean;
};

/** Shows photos over the whole screen, to swipe through and zoom into. A tap or Back closes it. */
export const viewPhotos = (photos: Photos) => show((close) => <PhotoViewer {...photos} close={close} />).answer;

function PhotoViewer({ urls, start = 0, canSave = false, close }: Photos & { close: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { top } = useSafeAreaInsets();
  const [index, setIndex] = useState(start);

  async function offerToSave(url: string) {
    if (await choose(t('save_picture'), [{ label: t('save_picture'), value: true }])) await savePicture(url);
  }

  const page = (each: number) => {
    const url = urls[each] ?? '';
    return (
      <Zoomable>
        <Press
          aria-label={t('close_sheet')}
          activeOpacity={1}
          style={styles.all}
          onPress={() => close()}
          onLongPress={canSave ? () => void offerToSave(url) : undefined}
        >
          <CommonImage name="empty/no_net_dark" uri={url} fit="contain" fills />
        </Press>
      </Zoomable>
    );
  };
  return (
    <Sheet name={t('photo_number', { index: index + 1, count: urls.length })} position="screen" style={styles.page}>
      <Pager count={urls.length} index={index} onIndex={setIndex} page={page} />
      <View style={[styles.top, { marginTop: top }]}>
        {urls.length > 1 ? <Text style={styles.count}>{`${index + 1}/${urls.length}`}</Text> : null}
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  all: { flex: 1 },
  page: { backgroundColor: theme.viewerPage },
  top: { position: 'absolute', top: size(30), alignSelf: 'center', pointerEvents: 'none' },
  count: { fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.white },
}));
