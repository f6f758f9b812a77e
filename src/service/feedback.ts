import { get, is, json, UPLOAD_LIMIT } from './row';
import type { Choice, SupportRecord, UploadedFile } from './shapes';

export const feedback = {
  getFeedbackList: get('/feedback/getFeedbackList', '', { cache: 'getFeedbackList', answer: is<{ list: SupportRecord[] }> }),
  getFeedbackTypeSelectList: get('/feedback/getFeedbackTypeSelectList', '', { answer: is<{ list: Choice[] }> }),
  uploadFeedbackFile: json('/feedback/uploadFile', 'imgData', { limit: UPLOAD_LIMIT, answer: is<UploadedFile> }),
  submitFeedback: json('/feedback/submitFeedback', 'type content contactTel files'),
};
