import { feedback } from './desks';
import { SupportLog } from './SupportLog';

export default function FeedBackLogScreen() {
  return <SupportLog desk={feedback} />;
}
