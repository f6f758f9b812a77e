import { ServiceApi } from '#/core/request/ServiceApi';
import { categoryBgImgs } from '#/img/backgrounds';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { BackgroundChooser, type BackgroundOwner } from '#/screen/Room/shared/BackgroundChooser';

const waiting = { loading: true };

const ownerOf = (categoryId: string): BackgroundOwner => ({
  id: categoryId,
  list: () => ServiceApi.getCategorySelfImgListDTO({ categoryId }),
  upload: (picture) => ServiceApi.uploadCategoryImgBig({ categoryId, ...picture }, waiting),
  remove: (id) => ServiceApi.delCategorySelfImg({ id }, waiting),
  save: ({ bgIndex = '', bgUrl = '' }) => ServiceApi.modifyCategoryBgImg({ categoryId, imgIndex: bgIndex, imgPath: bgUrl }, waiting),
  refusal: 'category_background_cannot_modify',
});

export default function CategoryBackground({ params: { categoryId, bgIndex, bgUrl } }: { params: ParamsOf<'CategoryBackground'> }) {
  const leave = useLeave();
  return <BackgroundChooser builtIn={categoryBgImgs} initial={{ bgIndex, bgUrl }} owner={ownerOf(categoryId)} onSaved={leave} />;
}
