import { Text } from 'react-native';
import { DialogButtons } from '#/common/overlay/DialogButtons';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { applyWrites } from '#/core/home/control';
import { playCommand } from '#/device/playerPlay';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

const askWhereToBegin = () => show<'start' | 'there'>((close) => <ResumeDialog onAnswer={close} />, { slot: 'dialog', leave: 0 }).answer;

/** Starts a film. One that was stopped on the way can go on from there; going back plays nothing. */
export async function playMovie(deviceId: string, movieId: string | number, position = 0) {
  const from = position > 0 ? await askWhereToBegin() : 'start';
  if (from) applyWrites(deviceId, playCommand.movie(movieId, from === 'there' ? position : 0));
}

function ResumeDialog({ onAnswer }: { onAnswer: (from?: 'start' | 'there') => void }) {
  const t = useText();
  const styles = useStyles();
  const question = t('last_playback_progress_tip');
  const answers = (
    <DialogButtons
      okText={t('continue_playing')}
      cancelText={t('play_from_scratch')}
      onOk={() => onAnswer('there')}
      onCancel={() => onAnswer('start')}
    />
  );
  return (
    <Sheet position="centre" role="alertdialog" name={question} footer={answers}>
      <Text style={styles.question}>{question}</Text>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  question: {
    paddingVertical: size(80),
    paddingHorizontal: size(40),
    textAlign: 'center',
    fontSize: size(30),
    color: theme.titleTextColor,
  },
}));
