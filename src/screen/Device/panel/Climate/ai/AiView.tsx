import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { systemAlert } from '#/common/overlay/confirm';
import { checkParseInt } from '#/core/format/check';
import { useText } from '#/locales/text';
import type { AiMode } from '#/service/aiMode';
import { makeStyles, useTheme } from '#/theme/theme';
import { PageText } from '../../kit/PageText';
import { Gap, PanelColumn } from '../../kit/PanelColumn';
import { usePageBackground } from '../../kit/usePageBackground';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { aiLooks, colors } from '../colors';
import { MessageList, MessagePile } from './Messages';
import { ModeCurve } from './ModeCurve';
import { ModePicture } from './ModePicture';
import type { Ai } from './useAiMode';
import type { NextControls } from './useNextControls';

const HEATING = 1;
const COOLING = 2;

function lookOf(mode: AiMode, deviceMode: number) {
  if (mode === 'comfort') return deviceMode === HEATING ? aiLooks.warm : aiLooks.cool;
  if (mode === 'auto') return aiLooks.cool;
  return mode === 'eco' || mode === 'sleep' ? aiLooks[mode] : aiLooks.other;
}

/** What an air conditioner's page shows while the service runs it. */
export function AiView({ ai, next }: { ai: Ai; next: NextControls }) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const deviceMode = checkParseInt(usePanelDevice().values.mode);
  const { background, accent } = lookOf(ai.mode, deviceMode);
  const pictureKey = ai.mode === 'comfort' && deviceMode === COOLING ? 'auto' : ai.mode;
  const { messages } = next;
  const [unfolded, setUnfolded] = useState(false);
  if (unfolded && messages.length === 0) setUnfolded(false);
  usePageBackground(background, false);

  async function leave() {
    if (await systemAlert({ content: `${t('sure_exit_current_mode')}?` })) ai.choose('manual');
  }

  return (
    <View style={styles.page}>
      <View inert={unfolded} aria-hidden={unfolded} style={[styles.page, unfolded && styles.covered]}>
        <PanelColumn>
          <ModePicture ai={ai} pictureKey={pictureKey} accent={accent} messages={messages} />
          <ModeCurve key={ai.mode} ai={ai} pictureKey={pictureKey} accent={accent} />
          <Gap weight={10} />
          <Press hitSlop={size(7)} style={styles.exit} onPress={leave}>
            <PageText>{t('combined_exit_mode')}</PageText>
          </Press>
          <Gap weight={30} />
          {messages.length > 0 && !unfolded ? <MessagePile messages={messages} onUnfold={() => setUnfolded(true)} /> : null}
          <Gap weight={30} />
        </PanelColumn>
      </View>
      {unfolded ? <MessageList {...next} onFold={() => setUnfolded(false)} /> : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1 },
  covered: { opacity: 0 },
  exit: {
    minWidth: size(320),
    height: size(74),
    paddingHorizontal: size(30),
    justifyContent: 'center',
    borderRadius: size(37),
    borderWidth: size(1),
    borderColor: theme.halfWhite,
  },
}));
