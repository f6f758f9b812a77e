import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PageBody } from '#/common/page/PageBody';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { MusicPlayerBar } from '../MusicPlayerBar';
import { MusicVolumeModal } from '../MusicVolumeModal';

/** The frame of a library's screens: what plays stands at the foot, and the phone's volume keys work. */
export function LibraryPage({ device, bar = true, children }: { device: DeviceRecord; bar?: boolean; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <PageBody>
        <View style={styles.content}>{children}</View>
        {bar ? <MusicPlayerBar device={device} /> : null}
      </PageBody>
      <MusicVolumeModal device={device} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1, backgroundColor: theme.background2 },
  content: { flex: 1, minHeight: size(200) },
}));
