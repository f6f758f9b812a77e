import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { required } from '#/core/request/accepted';
import type { ParamsOf } from '#/navigation/goTo';

/** Loads the templates for a room and a kind of scene. `handedOn` are the parameters that every following screen gets. */
export function useTemplates({ structId = '', clientClick: given }: ParamsOf<'AddTempleteScreen'>) {
  const clientClick = Number(given) === 1 ? 1 : 0;
  const templateType = clientClick ? 'manual' : 'auto';
  const load = useLoad(() => required(ServiceApi.getSceneCanAddTempListDTO({ structId, templateType })), [structId, templateType]);
  return { ...load, handedOn: { structId, clientClick } };
}
