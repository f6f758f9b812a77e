import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { halo } from '#/common/display/halo';
import { checkParseFloat } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { Img } from '#/platform/Img';
import { imageBase } from '#/platform/serviceBases';
import type { NextControlItem } from '#/service/recommend';
import { makeStyles, useTheme } from '#/theme/theme';
import { useMayMove, usePageDevice } from '../../../page/context';
import { PageText } from '../../kit/PageText';
import { colors } from '../colors';
import type { Ai } from './useAiMode';

type Props = { ai: Ai; pictureKey: string; accent: string; messages: readonly NextControlItem[] };

/** The mode's animation with its name, the room's temperature, and the latest message of each kind. */
export function ModePicture({ ai: { mode, detail }, pictureKey, accent, messages }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const device = usePageDevice();
  const sensorId = detail?.tempDeviceIds?.[0];
  const { value } = useFun(sensorId ? { uuid: sensorId } : device, sensorId ? 'temp' : 'curtemp');
  const uri = `${imageBase}/app/aircon/${encodeURIComponent(pictureKey)}.gif`;
  const [failed, setFailed] = useState<string>();
  const mayMove = useMayMove();
  const icon = `ai_mode_${mode}`;

  return (
    <View style={styles.picture}>
      {failed === uri || !mayMove ? (
        <View style={[styles.film, styles.glow, halo(accent)]} />
      ) : (
        <Img source={{ uri }} fit="contain" style={styles.film} onError={() => setFailed(uri)} />
      )}
      <View style={styles.name}>
        {hasIcon(icon) ? <AppIcon name={icon} size={size(40)} color={accent} /> : null}
        <PageText role="heading" style={styles.modeName}>
          {detail?.modes?.[mode]}
        </PageText>
      </View>
      <PageText units={140} allowFontScaling={false} style={styles.degrees}>
        {checkParseFloat(value, 0, 1)}
        <Text style={styles.unit}>℃</Text>
      </PageText>
      {(['temp', 'sensor', 'rain'] as const).map((kind) => {
        const content = messages.filter(({ imgIndex }) => imgIndex === kind).at(-1)?.content;
        return content ? (
          <View key={kind} style={[styles.callout, styles[kind]]}>
            <PageText units={24} numberOfLines={2} style={styles[`${kind}Text`]}>
              {content}
            </PageText>
            <CommonImage name="panel/aircon-ai/callout" style={[styles.frame, styles[`${kind}Frame`]]} />
          </View>
        ) : null;
      })}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  picture: { width: size(750), height: size(750), alignItems: 'center', justifyContent: 'center' },
  film: { position: 'absolute', width: size(750), height: size(750) },
  glow: { opacity: 0.4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: size(10) },
  modeName: { color: theme.aiModeName },
  degrees: { fontWeight: '300' },
  unit: { fontSize: size(50) },
  callout: { position: 'absolute', width: size(242) },
  frame: { width: size(242), height: size(41) },
  // Each is held by its frame, so that a second line of text grows away from it.
  temp: { left: size(16), bottom: size(364) },
  sensor: { right: size(48), bottom: size(554) },
  rain: { right: size(64), top: size(497), flexDirection: 'column-reverse' },
  tempFrame: {},
  sensorFrame: { transform: [{ scaleX: -1 }] },
  rainFrame: { transform: [{ rotate: '180deg' }] },
  tempText: { textAlign: 'left', paddingRight: size(60) },
  sensorText: { textAlign: 'right', paddingLeft: size(25) },
  rainText: { textAlign: 'right', paddingLeft: size(25) },
}));
