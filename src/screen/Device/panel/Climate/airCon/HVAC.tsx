import { ThemeProvider } from '#/theme/theme';
import { AiView } from '../ai/AiView';
import { useAiMode } from '../ai/useAiMode';
import { useNextControls } from '../ai/useNextControls';
import { AirCon } from './AirCon';

/** The usual air conditioner: its controls, or what the service does with it while an AI mode is in force. */
export default function HVAC() {
  const ai = useAiMode('aircon', { overlay: true });
  const next = useNextControls(ai);
  if (!ai.firstMode) return null;
  if (ai.mode === 'manual') return <AirCon ai={ai} />;
  return (
    <ThemeProvider scheme="dark">
      <AiView ai={ai} next={next} />
    </ThemeProvider>
  );
}
