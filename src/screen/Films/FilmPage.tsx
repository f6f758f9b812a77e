import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { PlayerPage } from '../Device/panel/Player/shared/PlayerPage';
import { ExpandableText } from './ExpandableText';
import { FilmPoster, type PosterFace } from './shared/FilmPoster';

type Props = {
  player: Partial<DeviceRecord>;
  /** Where the file lies on the player. */
  path?: string;
  poster: PosterFace;
  title?: string;
  /** Under the title, one line each. Empty ones are left out. */
  facts: readonly (string | undefined)[];
  /** Beside the poster, below the facts. */
  actions?: ReactNode;
  /** Between the facts and the story: its versions or parts. */
  children?: ReactNode;
  /** Without it, as for a file that nobody knows, there are no headings either. */
  story?: { length?: string; text?: string; actors?: string; actorLines?: number };
  /** Stays below what scrolls. */
  foot?: ReactNode;
};

/** The page of one film, whichever list it came from. */
export function FilmPage({ player, path, poster, title, facts, actions, children, story, foot }: Props) {
  const t = useText();
  const styles = useStyles();
  return (
    <PlayerPage player={player}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {path === undefined ? null : (
          <Text numberOfLines={1} style={styles.path}>
            {`${t('current_file_path')}: ${path}`}
          </Text>
        )}
        <View style={styles.top}>
          <FilmPoster {...poster} />
          <View style={styles.words}>
            <Text role="heading" numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            {facts.filter(Boolean).map((fact, index) => (
              <Text key={index} numberOfLines={1} style={styles.fact}>
                {fact}
              </Text>
            ))}
            {actions ? <View style={styles.actions}>{actions}</View> : null}
          </View>
        </View>
        {children}
        {story ? (
          <>
            <Text style={styles.heading}>
              {t('synopsis')}
              {story.length ? <Text style={styles.length}>{`  (${story.length})`}</Text> : null}
            </Text>
            {story.text ? (
              <ExpandableText key={story.text} numberOfLines={10} textStyle={styles.text}>
                {story.text}
              </ExpandableText>
            ) : null}
            {story.actors === undefined ? null : <Text style={styles.heading}>{t('lead_actor')}</Text>}
            {story.actors ? (
              <ExpandableText key={story.actors} numberOfLines={story.actorLines ?? 6} textStyle={styles.text}>
                {story.actors}
              </ExpandableText>
            ) : null}
          </>
        ) : null}
      </ScrollView>
      {foot}
    </PlayerPage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  content: { paddingHorizontal: size(28), paddingTop: size(20), paddingBottom: size(60) },
  path: { marginBottom: size(20), fontSize: size(24), color: theme.text9 },
  top: { flexDirection: 'row', gap: size(30) },
  words: { flex: 1, gap: size(12) },
  title: { fontSize: size(36), fontWeight: '500', color: theme.textDefault },
  fact: { fontSize: size(26), color: theme.text9 },
  actions: { marginTop: 'auto', flexDirection: 'row', alignItems: 'center', gap: size(30) },
  heading: { marginTop: size(50), marginBottom: size(16), fontSize: size(32), fontWeight: '500', color: theme.textDefault },
  length: { fontSize: size(24), fontWeight: '400', color: theme.text9 },
  text: { fontSize: size(28), lineHeight: size(40), color: theme.SecondaryTextColor },
}));
