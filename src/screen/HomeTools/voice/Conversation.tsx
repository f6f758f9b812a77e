import { useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useText, type TextKey } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';

export type Line = { by: 'user' | 'home'; msg: string };

/** What was said and answered, scrolled to the newest line. Before the first, what one could say. */
export function Conversation({ lines, examples }: { lines: readonly Line[]; examples: readonly TextKey[] }) {
  const styles = useStyles();
  const t = useText();
  const list = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={list}
      role="log"
      showsVerticalScrollIndicator={false}
      style={[styles.column, useIsLow() && styles.beside]}
      contentContainerStyle={styles.content}
      onContentSizeChange={() => lines.length > 0 && list.current?.scrollToEnd()}
    >
      {lines.length === 0 ? (
        <View>
          <Text style={styles.guide}>{t('you_can_say')}</Text>
          {examples.map((key) => (
            <Text key={key} style={styles.example}>
              {t(key)}
            </Text>
          ))}
        </View>
      ) : null}
      {lines.map(({ by, msg }, index) => (
        <Text key={index} style={[styles.line, by === 'user' && styles.own]}>{`“${msg}”`}</Text>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  column: { flexGrow: 0, height: size(782), marginBottom: size(640) },
  // A window that is wider than high has no room above the buttons, so they stand beside the text.
  beside: { width: size(580), height: 'auto', flexGrow: 1, marginBottom: size(20) },
  content: { width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingHorizontal: size(50), paddingTop: size(30), gap: size(20) },
  guide: { marginBottom: size(30), fontSize: size(60), fontWeight: '500', color: theme.textDefault },
  example: { paddingVertical: size(25), fontSize: size(40), lineHeight: size(50), color: theme.listTextSub },
  line: { maxWidth: '90%', alignSelf: 'flex-start', fontSize: size(50), lineHeight: size(64), color: theme.textDefault },
  own: { alignSelf: 'flex-end', textAlign: 'right' },
}));
