import { applicationHandler } from './handlers/applicationHandler';
import { commentHandlers } from './handlers/commentHandlers';
import { favoritesHandler } from './handlers/favoritesHandler';
import { fieldHandler } from './handlers/fieldHandler';
import { keepAliveHandler } from './handlers/keepAliveHandler';
import { memberHandlers } from './handlers/memberHandlers';
import { myWorkHandler } from './handlers/myWorkHandler';
import { notificationsHandlers } from './handlers/notificationsHandlers';
import { recordHandlers } from './handlers/recordHandlers';
import { reportHandler } from './handlers/reportHandler';
import { solutionHandler } from './handlers/solutionHandler';
import { wsMessageHandler } from './wsMessageHandler';

/** Registers the handlers that write pushed changes into the stores. */
export function addHandlers(): void {
  const lists = [
    commentHandlers,
    recordHandlers,
    applicationHandler,
    memberHandlers,
    notificationsHandlers,
    solutionHandler,
    fieldHandler,
    reportHandler,
    myWorkHandler,
    keepAliveHandler,
    favoritesHandler,
  ];
  lists.flat().forEach((entry) => wsMessageHandler.addHandler(entry));
}
