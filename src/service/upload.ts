import { is, json, UPLOAD_LIMIT } from './row';

export const upload = {
  uploadFile: json('/upload/uploadFile', 'data scene suffix', {
    result: 'reply',
    limit: UPLOAD_LIMIT,
    answer: is<{ fileUrl?: string; /** Where the service keeps it. */ filePath?: string }>,
  }),
};
