import { openHome } from '../simulator/main';
import { servePhone } from '../simulator/phone/webApp';
import { buildWeb } from './web';

void buildWeb().then((folder) => openHome(servePhone(folder)));
