import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { TextKey } from '#/locales/text';
import type { AfterSaleRecord } from '#/service/aftersale';
import type { Choice, UploadedFile } from '#/service/shapes';
import type { SupportRequest } from './request';

/** Where a support request goes. After-sales and feedback share one form and one log, and differ only in this. */
export type Desk = {
  types: (fields?: object, options?: CallOptions) => Promise<{ list?: Choice[] } | undefined>;
  /** The proposed phone number, and the agent whom the form names. */
  defaults?: (fields?: object, options?: CallOptions) => Promise<{ contactTel?: string; agentName?: string } | undefined>;
  upload: (photo: { imgData: string }) => Promise<Partial<UploadedFile> | undefined>;
  send: (request: SupportRequest, options?: CallOptions) => Promise<unknown>;
  list: (fields?: object, options?: CallOptions) => Promise<{ list?: AfterSaleRecord[] } | undefined>;
  statusText?: (status: AfterSaleRecord['status']) => TextKey;
  logRoute: 'AfterSaleLogScreen' | 'FeedBackLogScreen';
};

const statusTexts = ['to_dispatched', 'to_received', 'pend_processing', 'processing', 'completed', 'confirmed', 'closed'] as const;

export const afterSale: Desk = {
  types: ServiceApi.getAfterSaleTypeSelectList,
  defaults: ServiceApi.getAfterSaleForm,
  upload: ServiceApi.uploadAfterSaleFile,
  send: ServiceApi.addAfterSale,
  list: ServiceApi.getAfterSaleList,
  statusText: (status) => statusTexts[(status ?? 0) - 1] ?? 'revoked',
  logRoute: 'AfterSaleLogScreen',
};

export const feedback: Desk = {
  types: ServiceApi.getFeedbackTypeSelectList,
  upload: ServiceApi.uploadFeedbackFile,
  send: ServiceApi.submitFeedback,
  list: ServiceApi.getFeedbackList,
  logRoute: 'FeedBackLogScreen',
};
