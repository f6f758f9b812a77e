import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { servicePage } from '#/core/request/client';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

type Paper = { name: TextKey; title: TextKey; path: string };

const service: Paper = { name: 'service_agreement', title: 'service_agreement', path: '/appwap/protocol.html' };
const privacy: Paper = { name: 'privacy_policy', title: 'privacy_policy', path: '/appwap/secret.html' };

const forms = {
  signIn: { phrase: 'agree_to_two', papers: [service, privacy] },
  register: { phrase: 'agree_to_one', papers: [{ ...service, name: 'combined_velquarin_service_agreement' }] },
} satisfies Record<string, { phrase: TextKey; papers: Paper[] }>;

// Each language puts the papers where it needs them, so the phrase is cut at marks. Book-title brackets belong to the link.
const marks = { value1: '<0>', value2: '<1>' };
const marked = /(《?<\d>》?)/;

type Props = { form: keyof typeof forms; agreed: boolean; onChange: (agreed: boolean) => void };

/** The tick box, and the sentence whose names open the papers. */
export function Agreement({ form, agreed, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  const { phrase, papers } = forms[form];
  const pieces = t(phrase, marks)
    .split(marked)
    .map((piece) => {
      const paper = papers.find((_, index) => piece.includes(`<${index}>`));
      return { paper, words: paper ? piece.replace(/<\d>/, t(paper.name)) : piece };
    });
  const open = ({ title, path }: Paper) => goTo('WebViewScreen', { title: t(title), url: servicePage(path) });

  return (
    <View style={styles.row}>
      <Press
        role="checkbox"
        aria-checked={agreed}
        aria-label={pieces.map(({ words }) => words).join('')}
        style={styles.target}
        onPress={() => onChange(!agreed)}
      >
        <View style={[styles.box, agreed && styles.ticked]}>{agreed ? <CommonImage name="login/tick" style={styles.tick} /> : null}</View>
      </Press>
      <Text style={[styles.words, styles[form]]}>
        {pieces.map(({ paper, words }) =>
          paper ? (
            <Text key={paper.path} role="link" style={styles.link} onPress={() => open(paper)}>
              {words}
            </Text>
          ) : (
            words
          ),
        )}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  target: { zIndex: 1, margin: -size(29), padding: size(29) },
  box: { width: size(30), height: size(30), borderRadius: size(15), borderWidth: size(1), borderColor: theme.text6 },
  ticked: { borderWidth: 0, backgroundColor: theme.logo },
  tick: { width: size(30), height: size(30) },
  words: { flexShrink: 1, marginLeft: size(10), color: theme.text6 },
  signIn: { maxWidth: size(450), fontSize: size(20), lineHeight: size(28) },
  register: { fontSize: size(24), lineHeight: size(33) },
  link: { color: theme.blueText },
}));
