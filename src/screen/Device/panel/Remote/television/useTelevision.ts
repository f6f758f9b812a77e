import { useNavigation } from '@react-navigation/native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { askTelevision, type TvAnswer, type TvQuery } from '#/core/lan/television';
import { usePageDevice } from '../../../page/context';

/** Asks the page's TV one question at a time. A late answer, when the user has gone elsewhere, opens nothing. */
export function useTelevision() {
  const { properties = {} } = usePageDevice();
  const navigation = useNavigation();
  const alone = useOneAtATime();
  return <Name extends TvQuery>(name: Name, open: (answer: TvAnswer<Name>) => unknown) =>
    alone(async () => {
      const answer = await askTelevision(properties, name);
      if (answer && navigation.isFocused()) void open(answer);
    });
}
