import { useAnswer, useOpenerCallbacks } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { RecordPicker } from './RecordPicker';

/** Lets the user tick devices or scenes. Open it with `selectRecords`. */
export default function CommonFilterSelectScreen({ params }: { params: ParamsOf<'CommonFilterSelectScreen'> }) {
  const answer = useAnswer<'CommonFilterSelectScreen'>();
  const { fetchAllData } = useOpenerCallbacks<'CommonFilterSelectScreen'>();
  return <RecordPicker look={params} fetchAllData={fetchAllData} onChoose={answer} />;
}
