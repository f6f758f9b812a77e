/** The screens of all areas by route. An area adds one line: `...Login`, from `import { screens as Login } from '#/screen/Login/screens'`. */
export const screens = {};
