import { useState } from 'react';
import { Text } from 'react-native';
import { Button } from '#/common/button/Button';
import { InputCell } from '#/common/list/cells/InputCell';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { makeStyles } from '#/theme/theme';
import { fieldsOf, textOf } from '../../value/request';
import { EditorScroll } from '../sections/EditorScroll';

const MAX_LENGTH = 100;

/** Edits the text of a notice action. The other members of its value stay. */
export default function SendMessageScreen({ params }: { params: ParamsOf<'SendMessageScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const item = params.item;
  const stored = fieldsOf(item.funVal);
  const [text, setText] = useState(textOf(stored.text));
  useUnsavedDraft({ text });
  const answer = useAnswer<'SendMessageScreen'>();
  return (
    <EditorScroll>
      <InputCell placeholder={t('please_enter_notification_sent')} maxLength={MAX_LENGTH} value={text} onChange={setText} />
      <Text style={styles.counter}>{`${text.length}/${MAX_LENGTH}`}</Text>
      <Button
        label={t('ok1')}
        disabled={!text}
        dimmed={!text}
        onPress={() => void answer({ ...item, desc: text, funVal: JSON.stringify({ ...stored, text }) })}
      />
    </EditorScroll>
  );
}

const useStyles = makeStyles((theme, size) => ({
  counter: {
    margin: size(16),
    marginRight: size(58),
    marginBottom: size(50),
    textAlign: 'right',
    fontSize: size(24),
    color: theme.textInputLimitColor,
  },
}));
