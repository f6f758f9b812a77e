import { screens as Device } from '#/screen/Device/screens';
import { screens as Gallery } from '#/screen/Gallery/screens';
import { screens as Home } from '#/screen/Home/screens';
import { screens as Login } from '#/screen/Login/screens';
import { screens as Mine } from '#/screen/Mine/screens';
import { screens as Pick } from '#/screen/Pick/screens';
import { screens as Shared } from '#/screen/Shared/screens';

/** The screens of all areas by route. An area adds its line. */
export const screens = {
  ...Device,
  ...Gallery,
  ...Home,
  ...Login,
  ...Mine,
  ...Pick,
  ...Shared,
};
