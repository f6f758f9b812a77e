import { NotLoaded } from '#/common/page/NotLoaded';
import type { ParamsOf } from '#/navigation/goTo';
import { EditorScroll } from '../editor/sections/EditorScroll';
import { RecommendedCards } from './RecommendedCards';
import { useTemplates } from './useTemplates';

export default function AllTempScene({ params }: { params: ParamsOf<'AllTempScene'> }) {
  const { data, loading, reload, handedOn } = useTemplates(params);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  return (
    <EditorScroll>
      <RecommendedCards templates={data.recommendList ?? []} handedOn={handedOn} />
    </EditorScroll>
  );
}
