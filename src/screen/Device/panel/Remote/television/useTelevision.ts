import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { queryTelevision, type TvAnswer, type TvQuery } from '#/core/lan/television';
import { usePageDevice } from '../../../page/context';

/** Asks the page's TV. Only the answer to the last question opens something, and only if the user hasn't gone elsewhere. */
export function useTelevision() {
  const { properties = {} } = usePageDevice();
  const navigation = useNavigation();
  const asked = useRef<TvQuery>(undefined);
  return <Name extends TvQuery>(name: Name, open: (answer: TvAnswer<Name>) => unknown) => {
    if (asked.current === name) return;
    asked.current = name;
    void queryTelevision(properties, name).then((answer) => {
      if (asked.current !== name) return;
      asked.current = undefined;
      if (answer && navigation.isFocused()) void open(answer);
    });
  };
}
