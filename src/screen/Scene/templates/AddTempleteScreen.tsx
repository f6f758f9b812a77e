import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useText } from '#/locales/text';
import { goTo, push, type ParamsOf } from '#/navigation/goTo';
import { useHasRoute } from '#/navigation/useHasRoute';
import { useNextScreen } from '#/navigation/useNextScreen';
import { makeStyles, useTheme } from '#/theme/theme';
import { SceneKindRow } from '../editor/pickers/SceneKindRow';
import { EditorScroll } from '../editor/sections/EditorScroll';
import { Heading } from './Heading';
import { RecommendedCards } from './RecommendedCards';
import { useTemplates } from './useTemplates';

const MAX_CARDS = 6;

/** Where a new scene starts: from a recommended template, or in the editor. */
export default function AddTempleteScreen({ params }: { params: ParamsOf<'AddTempleteScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { data, loading, reload, handedOn } = useTemplates(params);
  const hasRoute = useHasRoute();
  useNextScreen('AddSceneScreen');
  if (!data) return <NotLoaded loading={loading} reload={reload} />;

  const { recommendList = [], tempList = [] } = data;
  return (
    <EditorScroll>
      {recommendList.length > 0 ? (
        <Heading title={t('recommended_for_you')}>
          {recommendList.length > MAX_CARDS && hasRoute('AllTempScene') ? (
            <Press hitSlop={size(28)} style={styles.more} onPress={() => goTo('AllTempScene', handedOn)}>
              <Text style={styles.moreText}>{t('more')}</Text>
              <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} />
            </Press>
          ) : null}
        </Heading>
      ) : null}
      <RecommendedCards templates={recommendList.slice(0, MAX_CARDS)} handedOn={handedOn} />
      <Heading title={t('combined_set_scene')} />
      {tempList.map(({ tempId, sceneType, title, desc, icon, color }, index) => (
        <SceneKindRow
          key={index}
          {...{ title, desc, icon, color }}
          onPress={() => push('AddSceneScreen', { ...handedOn, sceneType, tempId, title })}
        />
      ))}
    </EditorScroll>
  );
}

const useStyles = makeStyles((theme, size) => ({
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: size(24), color: theme.listTextSub },
}));
