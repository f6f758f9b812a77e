import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { FittingText } from '#/common/display/FittingText';
import { NarrowText } from '#/common/display/NarrowText';
import { choose } from '#/common/overlay/choose';
import { channelOf, outputAt, type MatrixOutput } from '#/device/matrix';
import { useText } from '#/locales/text';
import { push } from '#/navigation/goTo';
import { useTextScale } from '#/platform/textSize';
import type { MatrixChannel } from '#/service/videoMatrix';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { Gap, PanelColumn } from '../../kit/PanelColumn';
import { InputTile } from './InputTile';

type Props = {
  outputs: readonly MatrixOutput[];
  channels: readonly MatrixChannel[];
  /** Of a routed input. */
  inputName: (output: MatrixOutput) => string;
  main?: { on: boolean; toggle: () => void };
  onRoute: (input: MatrixChannel, output: MatrixOutput) => void;
  onSwitch: (output: MatrixOutput) => void;
};

/** Outputs above, inputs below. An input is dragged onto the output that shall show it. */
export function VideoMatrixGrid({ outputs, channels, inputName, main, onRoute, onSwitch }: Props) {
  const styles = useStyles();
  const t = useText();
  const isWide = useIsWide();
  const area = useRef<View>(null);
  const frame = useRef({ x: 0, y: 0, width: 1, height: 1 });
  const [target, setTarget] = useState<number>();
  const large = outputs.length > 4;
  const columns = large ? 4 : 2;
  const height = useTheme().size(large ? 208 : 388) * useTextScale();
  const titleOf = ({ no }: MatrixOutput) => channelOf(channels, no)?.title || no;
  const under = (finger: { x: number; y: number }) => outputAt(finger, frame.current, columns, outputs.length);

  function openSource({ input }: MatrixOutput) {
    const { deviceId, pageType, channelName } = channelOf(channels, input) ?? {};
    if (deviceId && pageType) push('DeviceDetail', { deviceId, title: channelName });
  }

  function drop(input: MatrixChannel, finger: { x: number; y: number }) {
    const position = under(finger);
    setTarget(undefined);
    if (position !== undefined) onRoute(input, outputs[position]!);
  }

  /** For keys and screen readers, which can't drag. */
  async function ask(input: MatrixChannel) {
    const options = outputs.map((output) => ({ label: titleOf(output), value: output }));
    const output = await choose(t('output_source_settings'), options);
    if (output) onRoute(input, output);
  }

  const screens = (
    <View ref={area} style={styles.area}>
      {outputs.map((output, position) => {
        const name = inputName(output);
        return (
          <View key={output.no} style={[styles.cell, { width: `${100 / columns}%` }]}>
            <Press
              aria-label={`${titleOf(output)}: ${name}`}
              style={[styles.output, { height }, position === target && styles.target]}
              onPress={() => openSource(output)}
            >
              <FittingText style={[styles.title, large && styles.smallTitle]}>{titleOf(output)}</FittingText>
              <NarrowText width={large ? 136 : 300} numberOfLines={2} style={[styles.input, large && styles.smallInput]}>
                {name}
              </NarrowText>
            </Press>
            {output.canSwitch ? (
              <Press
                role="switch"
                aria-label={titleOf(output)}
                aria-checked={output.on}
                style={styles.power}
                onPress={() => onSwitch(output)}
              >
                <CommonImage
                  name={output.on ? 'deviceunit/switch_on' : 'deviceunit/switch_off'}
                  style={large ? styles.smallSwitch : styles.switch}
                />
              </Press>
            ) : null}
          </View>
        );
      })}
    </View>
  );
  const power = main ? (
    <Press role="switch" aria-label={t('Switch')} aria-checked={main.on} onPress={() => main.toggle()}>
      <CommonImage name={main.on ? 'deviceunit/switch_on' : 'deviceunit/switch_off'} style={styles.main} />
    </Press>
  ) : null;
  const sources = (
    <View style={styles.area}>
      {channels.map((channel) => (
        <InputTile
          key={channel.channelNo}
          channel={channel}
          onLift={() => area.current?.measureInWindow((x, y, width, height) => (frame.current = { x, y, width, height }))}
          onMove={(finger) => setTarget(under(finger))}
          onDrop={(finger) => drop(channel, finger)}
          onCancel={() => setTarget(undefined)}
          onAsk={() => void ask(channel)}
        />
      ))}
    </View>
  );
  // On a wide screen they stand side by side. Below each other, no input could be dragged up to the first outputs.
  if (isWide) {
    return (
      <PanelColumn>
        <Gap weight={1} />
        <View style={styles.halves}>
          {screens}
          <View style={styles.half}>
            {sources}
            {power}
          </View>
        </View>
        <Gap weight={2} />
      </PanelColumn>
    );
  }
  return (
    <PanelColumn>
      <Gap weight={1} />
      {screens}
      <Gap weight={1} />
      {power}
      <Gap weight={1} />
      {sources}
      <Gap weight={1} />
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  area: { width: size(694), flexDirection: 'row', flexWrap: 'wrap' },
  halves: { flexDirection: 'row', justifyContent: 'center', columnGap: size(20) },
  half: { alignItems: 'center', gap: size(40) },
  cell: { padding: size(6) },
  output: {
    alignItems: 'center',
    paddingVertical: size(24),
    paddingHorizontal: size(10),
    borderRadius: size(30),
    borderWidth: size(2),
    borderColor: 'transparent',
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  target: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  title: { fontSize: size(30), color: theme.listTextSub },
  smallTitle: { fontSize: size(24) },
  input: { marginTop: size(90), textAlign: 'center', fontSize: size(40), color: theme.textDefault },
  smallInput: { marginTop: size(8), fontSize: size(26) },
  power: { position: 'absolute', right: size(20), bottom: size(20) },
  switch: { width: size(80), height: size(80) },
  smallSwitch: { width: size(60), height: size(60) },
  main: { width: size(90), height: size(90) },
}));
