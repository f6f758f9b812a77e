import { json } from './row';

export const upload = {
  uploadFile: json('/upload/uploadFile', 'data scene suffix', { result: 'reply' }),
};
