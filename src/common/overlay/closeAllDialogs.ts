import { Loading } from './Loading';
import { getLayers } from './show';

/** Closes the questions and sheets of all screens: an answer would act for a login or a home that the user has left. */
export function closeAllDialogs() {
  Loading.hide();
  for (const layer of getLayers()) if (layer.modal) layer.remove();
}
