import { get, is, json, UPLOAD_TIMEOUT } from './row';
import type { Choice, SupportRecord, UploadedFile } from './shapes';

export const feedback = {
  getFeedbackList: get('/feedback/getFeedbackList', '', { cache: 'getFeedbackList', answer: is<{ list: SupportRecord[] }> }),
  getFeedbackTypeSelectList: get('/feedback/getFeedbackTypeSelectList', '', { answer: is<{ list: Choice[] }> }),
  uploadFeedbackFile: json('/feedback/uploadFile', 'imgData', { timeout: UPLOAD_TIMEOUT, answer: is<UploadedFile> }),
  submitFeedback: json('/feedback/submitFeedback', 'type content contactTel files'),
};
