import { Loading } from '#/common/ask/Loading';
import { getLayers } from '#/common/ask/show';

/** Closes the open dialogs and sheets along with their screens: an answer would act for a login or a home that was left. */
export function dropQuestions() {
  Loading.hidden();
  for (const layer of getLayers()) if (layer.modal) layer.remove();
}
