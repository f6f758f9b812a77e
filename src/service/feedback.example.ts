import { uploaded, type Examples } from './example';

export const feedback: Examples<'feedback'> = {
  getFeedbackList: {
    list: [{ typeName: 'Suggestion', createTime: '2025-06-02 18:05', content: 'Could scenes have a sunset timer?', files: [] }],
  },
  getFeedbackTypeSelectList: {
    list: [
      { label: 'Fault', value: '1' },
      { label: 'Suggestion', value: '2' },
    ],
  },
  uploadFeedbackFile: uploaded,
};
