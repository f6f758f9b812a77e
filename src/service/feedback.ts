import { get, json } from './row';

export const feedback = {
  getFeedbackList: get('/feedback/getFeedbackList', '', { cache: 'getFeedbackList' }),
  getFeedbackTypeSelectList: get('/feedback/getFeedbackTypeSelectList'),
  uploadFeedbackFile: json('/feedback/uploadFile', 'imgData'),
  submitFeedback: json('/feedback/submitFeedback', 'type content contactTel files'),
};
