import { useId, type ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles, useTheme } from '#/theme/theme';
import { GifConfig } from '../../../page/GifConfig';
import { Fold, Gap, PanelColumn, Stage } from '../../kit/PanelColumn';
import { ButtonRow } from '../../kit/ModeControl';
import { usePageBackground } from '../../kit/usePageBackground';
import { PanelAnimation } from '../PanelAnimation';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { FunNoBox, TopFunNoBox, useReadouts } from './readouts';

/** The page of a unit in the ceiling: its readouts around its picture, then its `keys` and the power row. */
export function CeilingUnitPage({ buttons, children }: { buttons: ReactNode; children: ReactNode }) {
  const { on } = usePanelDevice();
  const readouts = useReadouts();
  usePageBackground(GifConfig.freshair, on, { ownAnimation: true });
  return (
    <PanelColumn>
      <Gap weight={48} />
      <TopFunNoBox readouts={readouts.slice(3)} />
      <Gap weight={50} />
      <Stage>
        <CeilingUnit on={on} />
      </Stage>
      <Fold />
      <Gap weight={126} />
      <FunNoBox readouts={readouts.slice(0, 3)} />
      <Gap weight={50} />
      <ButtonRow>{buttons}</ButtonRow>
      <Gap weight={134} />
      {children}
      <Gap weight={196} />
    </PanelColumn>
  );
}

function CeilingUnit({ on }: { on: boolean }) {
  const styles = useStyles();
  return (
    <View style={styles.stage}>
      {on ? <Beam /> : null}
      {on ? <PanelAnimation name="fresh-air" style={styles.air} /> : null}
      <CommonImage name={on ? 'panel/fresh-air/open' : 'panel/fresh-air/close'} style={styles.unit} />
    </View>
  );
}

function Beam() {
  const styles = useStyles();
  const { theme } = useTheme();
  const id = useId();
  return (
    <View style={styles.beam}>
      <Svg width="100%" height="100%" viewBox="0 0 616 350">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={theme.white} stopOpacity={0.3} />
            <Stop offset="1" stopColor={theme.white} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Path d="M60 0H556L616 350H0Z" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  stage: { height: size(400), alignItems: 'center', pointerEvents: 'none' },
  unit: { width: size(620), height: size(280) },
  beam: { position: 'absolute', top: size(66), width: size(616), height: size(350) },
  air: { position: 'absolute', top: size(70), width: size(492), height: size(400) },
}));
