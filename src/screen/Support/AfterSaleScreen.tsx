import { afterSale } from './desks';
import { SupportForm } from './SupportForm';

export default function AfterSaleScreen() {
  return <SupportForm desk={afterSale} />;
}
