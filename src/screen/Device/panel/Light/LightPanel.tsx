import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { kindOf } from '#/device/kinds';
import { makeStyles, useTheme } from '#/theme/theme';
import { HEADER_HEIGHT, useScreenScale } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { PowerPill } from '../kit/PowerPill';
import { lightKinds, type LightKind } from './kinds';
import { LampBlock } from './LampBlock';
import { LightBarSlider } from './LightBarSlider';
import { useStage } from './stage';
import { useLamp } from './useLamp';

/** In design units. */
const FOOT = 154;
const MIN_HEIGHT = 360;

const kinds: Partial<Record<string, LightKind>> = lightKinds;

/** The panel of every single lamp. It only places things: `kinds.ts` says which, and the kind's rules what they show and send. */
export default function LightPanel() {
  const styles = useStyles();
  const { size } = useTheme();
  const { bottom, safeHeight } = useScreenScale();
  const { landscape, zoom, gap } = useStage();
  const { pageType } = usePageDevice();
  const kind: LightKind = kinds[kindOf(pageType).panel ?? ''] ?? lightKinds.DefaultLight;
  const { rules, captioned, corner = [], below = [], besidePill: Beside } = kind;
  const props = useLamp(rules);
  const { lamp, choose, write } = props;
  const shown = rules.shows(lamp);
  // On a phone in landscape, what stands beside the lamp needs the whole height.
  const tight = landscape && zoom < 1 && [styles.tight, { minHeight: safeHeight - size(HEADER_HEIGHT) }];

  const [pageHeight, setPageHeight] = useState(Infinity);
  /** How high everything but the lamp is. */
  const [others, setOthers] = useState(0);
  // On a short phone the lamp is lower, so that the presets below it are whole.
  const most = landscape ? Infinity : Math.max(size(MIN_HEIGHT), Math.floor(pageHeight - others));
  const { height } = useStage({ most });

  function power() {
    write(rules.power(lamp));
    choose({ switchedOn: !rules.lit(lamp) });
  }

  const foot = (
    <View style={[styles.foot, tight && styles.tightFoot]}>
      <PowerPill on={rules.lit(lamp)} onPress={power} />
      {Beside ? (
        <View style={styles.beside}>
          <Beside {...props} />
        </View>
      ) : null}
    </View>
  );
  // On a short phone the rest scrolls, and the power button stays in reach.
  return (
    <View style={[styles.page, { paddingBottom: bottom }]} onLayout={({ nativeEvent }) => setPageHeight(nativeEvent.layout.height)}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={!landscape && styles.fitting}
        contentContainerStyle={landscape && styles.landscape}
        onContentSizeChange={(_, whole) => setOthers(whole - height + size(FOOT) + bottom)}
      >
        <View style={[styles.stage, { paddingTop: size(gap) }]}>
          {'bar' in shown ? (
            <LightBarSlider bar={shown.bar} lowered={below.length > 0 ? 0 : 60} most={most} write={write} />
          ) : (
            <LampBlock color={shown.block} captioned={captioned} most={most} />
          )}
          <View style={styles.corner}>
            {corner.map((Piece, place) => (
              <Piece key={place} {...props} />
            ))}
          </View>
        </View>
        <View style={[styles.controls, tight]}>
          {below.map((Piece, place) => (
            <Piece key={place} {...props} />
          ))}
          {landscape ? foot : null}
        </View>
      </ScrollView>
      {landscape ? null : <View style={styles.gap} />}
      {landscape ? null : foot}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  page: { flex: 1 },
  fitting: { flexGrow: 0 },
  landscape: { flexGrow: 1, flexDirection: 'row' },
  stage: { minWidth: '50%', alignItems: 'center' },
  corner: { position: 'absolute', top: size(50), bottom: 0, right: 0, width: size(176), alignItems: 'center', gap: size(20) },
  controls: {
    flexGrow: 1,
    flexShrink: 1,
    width: size(750),
    maxWidth: '100%',
    alignSelf: 'center',
    paddingTop: size(50),
    paddingBottom: size(20),
    gap: size(40),
  },
  tight: { alignSelf: 'flex-start', justifyContent: 'center', paddingTop: size(10), paddingBottom: 0 },
  gap: { flexGrow: 1, maxHeight: size(60) },
  foot: { width: size(750), maxWidth: '100%', alignSelf: 'center', height: size(FOOT), alignItems: 'center', paddingTop: size(20) },
  tightFoot: { height: size(FOOT - 20), paddingTop: 0 },
  beside: { position: 'absolute', right: size(95), bottom: size(42) },
}));
