// Which push messages open their link. Both give the arguments of `jumpScreen`, or undefined for a message that opens nothing.
import { checkParseJson } from '../format/check';
import { flag, number, record, text } from '../request/readers';

type Jump = [link: string, keepHome: boolean];

const readMessage = record({ url: text, jumpOpen: number, click: number });
const readExtras = record({ url: text, hId: text, jumpOpen: (value) => flag(value) ?? !!value });

/** `PushMsg`, on both platforms. `click` is 1 when the user tapped the message, and 0 when it only arrived. */
export function jumpOfMessage(payload: unknown): Jump | undefined {
  const { url, jumpOpen, click } = readMessage(payload) ?? {};
  const opens = jumpOpen === 2 || (jumpOpen === 1 && (click === 0 || click === 1));
  return url && opens ? [url, click === 0] : undefined;
}

/** `NotificationEvent`, on iOS. Only a tapped notification that names a home may switch to it. */
export function jumpOfNotification({ notificationEventType, extras }: Record<string, unknown>): Jump | undefined {
  const fields = readExtras(checkParseJson<unknown>(extras, null));
  if (extras && !fields) console.warn('notificationListener:extras error');
  const tapped = notificationEventType === 'notificationOpened';
  return fields?.url && (tapped || fields.jumpOpen) ? [fields.url, !(tapped && fields.hId)] : undefined;
}
