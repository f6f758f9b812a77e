import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { toast } from '#/common/overlay/toast';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen, useAnswer } from '#/navigation/askScreen';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useHasRoute } from '#/navigation/useHasRoute';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { EditorScroll } from '../sections/EditorScroll';
import { offeredKinds } from './itemKinds';
import { SceneKindRow } from './SceneKindRow';

async function loadCallPackage() {
  const { code, obj } = await ServiceApi.getSceneActionCategorySelectDTO({}, { silent: true });
  if (code !== '200') throw new Error('The call package could not be loaded.');
  return obj;
}

/** Asks which kind of trigger, condition or action to add, and opens that kind's picker. */
export default function ConditionTypeListScreen({ params }: { params: ParamsOf<'ConditionTypeListScreen'> }) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const t = useText();
  const navigation = useNavigation();
  const answer = useAnswer<'ConditionTypeListScreen'>();
  const { fromType, sceneType, netDeviceId } = params;
  const listed = useLoad((options) => ServiceApi.getSceneConditionSelectList({ sceneType, netDeviceId }, options), [], { retries: true })
    .data?.list;
  const { data: calls, loading, reload } = useLoad(loadCallPackage, [], { retries: true });
  const callsLeft = calls?.callRemainNum ?? 0;

  // The user may come back from buying calls.
  const onFocus = useEffectEvent(() => loading || reload());
  useEffect(() => navigation.addListener('focus', () => onFocus()), [navigation]);

  const hasRoute = useHasRoute();
  // The service lists the variables alone.
  const pickListed = (route: string) =>
    askScreen(route as 'VariableScreen', {}, { accepts: (variable) => answer({ kind: 'variable', variable }) });

  return (
    <EditorScroll>
      {offeredKinds(fromType, sceneType, calls?.showCall === true).map(({ id, face: [title, example, icon], open }) => {
        const counts = id === 'phone' && callsLeft >= 0;
        return (
          <SceneKindRow
            key={id}
            title={t(title)}
            note={counts ? t('remain_of_year', { count: callsLeft }) : undefined}
            desc={t(example)}
            icon={icon}
            color={theme[`${id}Kind`]}
            onPress={() => (counts && callsLeft === 0 ? toast(`${t('order_warn')}！`) : void open(params, answer))}
          >
            {counts ? (
              <Press hitSlop={12} style={styles.order} onPress={() => goTo('CallPurchaseScreen')}>
                <Text style={styles.orderText}>{t('combined_order')}</Text>
              </Press>
            ) : null}
          </SceneKindRow>
        );
      })}
      {listed
        ?.filter(({ route }) => hasRoute(route))
        .map(({ route, title, desc, icon, color }, index) => (
          <SceneKindRow key={index} {...{ title, desc, icon, color }} onPress={() => void pickListed(route)} />
        ))}
    </EditorScroll>
  );
}

const useStyles = makeStyles((theme, size) => ({
  order: {
    minWidth: size(120),
    minHeight: size(44),
    paddingHorizontal: size(16),
    justifyContent: 'center',
    borderRadius: size(22),
    backgroundColor: theme.musicTabSelectedBg,
  },
  orderText: { textAlign: 'center', fontSize: size(24), color: theme.musicTabSelectText },
}));
