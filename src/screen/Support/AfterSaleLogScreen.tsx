import { afterSale } from './desks';
import { SupportLog } from './SupportLog';

export default function AfterSaleLogScreen() {
  return <SupportLog desk={afterSale} />;
}
