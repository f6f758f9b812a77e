import { is, json, UPLOAD_TIMEOUT } from './row';

export const upload = {
  uploadFile: json('/upload/uploadFile', 'data scene suffix', {
    result: 'reply',
    timeout: UPLOAD_TIMEOUT,
    answer: is<{ fileUrl?: string; /** Where the service keeps it. */ filePath?: string }>,
  }),
};
