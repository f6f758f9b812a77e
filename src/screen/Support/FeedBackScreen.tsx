import { feedback } from './desks';
import { SupportForm } from './SupportForm';

export default function FeedBackScreen() {
  return <SupportForm desk={feedback} />;
}
