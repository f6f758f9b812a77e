import { useState } from 'react';
import CommonFilterSelectScreen from './CommonFilterSelectScreen';
import { conditionOptions, type ConditionParams } from './conditionOptions';

/** The pick screen, for openers whose source answers through callbacks and who want the whole list back with its marks. */
export default function CommonCondtionSelectScreen({ params }: { params: ConditionParams }) {
  const [options] = useState(() => conditionOptions(params));
  return <CommonFilterSelectScreen params={options} />;
}
