// After-sales requests and feedback.
import type { Choice } from '#/service/shapes';
import { zoneClock } from '#/core/format/zone';
import { MINUTE, zoneOf } from '../cloud/calendar';
import type { Context } from '../cloud/context';
import { fileUrl, keepPicture } from '../cloud/files';
import { text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { stateOf } from '../state';
import { now, type Account } from '../world';

type Desk = 'afterSale' | 'feedback';
type Request = { type: string; content: string; contactTel: string; files: string[]; at: number };

const COMPLETED = 5;

const types: Record<Desk, [english: string, chinese: string][]> = {
  afterSale: [
    ['Repair', '维修'],
    ['Installation', '安装'],
    ['Advice', '咨询'],
  ],
  feedback: [
    ['Fault', '故障'],
    ['Suggestion', '建议'],
  ],
};

/** Newest first. */
export const requestsOf = stateOf((account: Account): Record<Desk, Request[]> => {
  const earlier = (type: string, content: string, date: string) => [
    { type, content, contactTel: account.tel ?? '', files: [], at: Date.parse(date) },
  ];
  return {
    afterSale: earlier('1', 'The bedroom curtain stops halfway.', '2025-05-12T09:30Z'),
    feedback: earlier('2', 'Could scenes have a sunset timer?', '2025-06-02T18:05Z'),
  };
});

const typesOf = (desk: Desk, { say }: Context): Choice[] =>
  types[desk].map((name, index) => ({ label: say(...name), value: String(index + 1) }));

function upload({ imgData }: { imgData: unknown }, context: Context) {
  const filePath = keepPicture(context.world, text(imgData));
  return { filePath, fileUrl: fileUrl(context, filePath) };
}

function file(desk: Desk, sent: Record<'type' | 'content' | 'contactTel' | 'files', unknown>, context: Context) {
  const { world, account } = context;
  const type = text(sent.type);
  const content = text(sent.content);
  const contactTel = text(sent.contactTel);
  const files = Array.isArray(sent.files) ? sent.files.map(text) : [];
  if (!typesOf(desk, context).some(({ value }) => value === type) || !content || !contactTel)
    refuse('The form is incomplete.', '请填写完整信息');
  if (!files.every((id) => world.files.some(({ fileId }) => fileId === id))) refuse('This picture does not exist.', '图片不存在');
  requestsOf(account)[desk].unshift({ type, content, contactTel, files, at: now(world) });
}

const recordOf = (desk: Desk, { type, content, files, at }: Request, context: Context) => ({
  typeName: typesOf(desk, context).find(({ value }) => value === type)?.label,
  createTime: new Date(zoneClock(zoneOf(context), at)).toISOString().slice(0, 16).replace('T', ' '),
  content,
  files: files.map((id) => fileUrl(context, id)),
});

export const aftersale: Handlers<'aftersale'> = {
  getAfterSaleForm: (_, { account }) => ({ contactTel: account.tel ?? '', agentName: 'Lakeside Home Systems' }),
  getAfterSaleTypeSelectList: (_, context) => ({ list: typesOf('afterSale', context) }),
  uploadAfterSaleFile: upload,
  addAfterSale: (sent, context) => file('afterSale', sent, context),
  getAfterSaleList: (_, context) => ({
    list: requestsOf(context.account).afterSale.map((request) => ({
      ...recordOf('afterSale', request, context),
      // The agent takes a request one step further every minute.
      status: Math.min(COMPLETED, 1 + Math.floor((now(context.world) - request.at) / MINUTE)),
    })),
  }),
};

export const feedback: Handlers<'feedback'> = {
  getFeedbackTypeSelectList: (_, context) => ({ list: typesOf('feedback', context) }),
  uploadFeedbackFile: upload,
  submitFeedback: (sent, context) => file('feedback', sent, context),
  getFeedbackList: (_, context) => ({
    list: requestsOf(context.account).feedback.map((request) => recordOf('feedback', request, context)),
  }),
};
