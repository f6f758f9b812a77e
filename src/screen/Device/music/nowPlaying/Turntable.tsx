import { useState } from 'react';
import { View } from 'react-native';
import { useTransitionStyle } from '#/common/button/useTransitionStyle';
import { CommonImage } from '#/common/display/CommonImage';
import { MotionView } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { useZoom } from '#/theme/useScreenScale';
import { Turning } from '../Turning';

/** With its arm, and some air around both. */
const HEIGHT = 860;

/** The cover on a record, which turns under the tone arm while the host plays. It fills the free height, and shrinks where that is short. */
export function Turntable({ cover, plays }: { cover: string; plays: boolean }) {
  const styles = useStyles();
  const { size } = useTheme();
  const glide = useTransitionStyle(300);
  const [height, setHeight] = useState(size(HEIGHT));
  const scale = Math.min(useZoom(), height / size(HEIGHT));
  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <View style={[styles.table, { transform: [{ scale }] }]}>
        <Turning turns={plays} style={styles.record}>
          <CommonImage name="panel/music/cd" fills />
          <CommonImage name="music/cd_default" uri={cover} style={styles.cover} />
        </Turning>
        <MotionView style={[styles.arm, { transform: [{ rotate: plays ? '3deg' : '30deg' }] }, glide]}>
          <CommonImage name="panel/music/stick" fills />
        </MotionView>
      </View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  table: { position: 'absolute', paddingTop: size(180) },
  record: { width: size(580), height: size(580), alignItems: 'center', justifyContent: 'center' },
  cover: { width: size(350), height: size(350), borderRadius: size(175) },
  // It turns about its bearing.
  arm: { position: 'absolute', top: 0, right: -size(38), width: size(296), height: size(296), transformOrigin: '88% 12%' },
}));
