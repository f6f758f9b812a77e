import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { useSidePadding } from '#/common/page/PageBody';
import { useText, type TextKey } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { useDone } from '../useDone';
import { Conversation, type Line } from '../voice/Conversation';
import type { Utterance } from '../voice/recognition';
import { TalkButton } from '../voice/TalkButton';
import { useSpeech } from '../voice/useSpeech';

export type { Line, Utterance };

type Props = {
  lines: readonly Line[];
  /** What one could say. */
  examples: readonly TextKey[];
  onUtterance: (utterance: Utterance) => void;
  /** Stands above the button, and is hidden while a recording runs. */
  children?: ReactNode;
};

/** A page to speak to: what was said, and the button to hold. */
export function VoicePage({ lines, examples, onUtterance, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { top } = useScreenScale();
  const sides = useSidePadding();
  const close = useDone();
  const speech = useSpeech(onUtterance);
  return (
    <View style={[styles.page, { paddingTop: top, ...sides }]}>
      <View style={styles.head}>
        {/* An invisible button where other screens have their back button. */}
        {speech.recording ? null : <Pressable aria-hidden tabIndex={-1} style={styles.back} onPress={close} />}
        <Press aria-label={t('close_sheet')} hitSlop={size(20)} style={styles.close} onPress={close}>
          <CommonImage name="common/close_dark" style={styles.cross} />
        </Press>
      </View>
      <Conversation lines={lines} examples={examples} />
      {speech.recording ? null : children}
      <TalkButton speech={speech} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1, backgroundColor: theme.background },
  head: { height: size(100), flexDirection: 'row', alignItems: 'center' },
  back: { width: size(150), height: size(100) },
  close: { marginLeft: 'auto', marginRight: size(28) },
  cross: { width: size(60), height: size(60) },
}));
