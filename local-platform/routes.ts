/*
 * Assembles the single router of the local platform. Each area supplies a function that registers
 * its own routes on whatever router it is handed, and two lists decide which router that is. The
 * functions in the first list get a router scoped to `api/v1/` and created with `checked`; those
 * in the second get the root router itself. A new area takes effect once its function stands in
 * one of the lists.
 */
import { checked } from './access/checked.ts';
import { addAccountRoutes } from './accounts/accountRoutes.ts';
import { addApplicationRoutes } from './applications/applicationRoutes.ts';
import { addCommentRoutes } from './comments/commentRoutes.ts';
import { addDashboardRoutes } from './dashboards/dashboardRoutes.ts';
import { addFavoriteRoutes } from './favorites/favoriteRoutes.ts';
import { addFieldRoutes } from './fields/fieldRoutes.ts';
import { addFileServiceRoutes, addSharedFileRoutes } from './files/fileRoutes.ts';
import { addHistoryRoutes } from './history/historyRoutes.ts';
import { addIdentityRoutes } from './identity/identityRoutes.ts';
import { addInviteRoutes } from './login/inviteRoutes.ts';
import { addLoginRoutes } from './login/loginRoutes.ts';
import { addSignupRoutes } from './login/signupRoutes.ts';
import { addMemberRoutes } from './members/memberRoutes.ts';
import { addMyWorkRoutes } from './my-work/myWorkRoutes.ts';
import { addNotificationRoutes } from './notifications/notificationRoutes.ts';
import { addLookupRoutes, addOutsideServiceRoutes } from './outside/outsideRoutes.ts';
import { addRecordRoutes } from './records/recordRoutes.ts';
import { addReportRoutes } from './reports/reportRoutes.ts';
import { Router } from './server/Router.ts';
import { addSolutionRoutes } from './solutions/solutionRoutes.ts';
import { addTagRoutes } from './tags/tagRoutes.ts';
import { addTemplateRoutes } from './templates/templateRoutes.ts';
import { addUserRoutes } from './users/userRoutes.ts';

/** The parts of the REST API; each is in a folder of its own. */
const restFamilies = [
  addAccountRoutes,
  addUserRoutes,
  addMemberRoutes,
  addSolutionRoutes,
  addApplicationRoutes,
  addFieldRoutes,
  addRecordRoutes,
  addReportRoutes,
  addFavoriteRoutes,
  addNotificationRoutes,
  addTagRoutes,
  addCommentRoutes,
  addHistoryRoutes,
  addMyWorkRoutes,
  addDashboardRoutes,
  addTemplateRoutes,
  addSharedFileRoutes,
  addLookupRoutes,
];

/**
 * These work on the root router, so neither the `api/v1/` prefix nor `checked` is applied to them
 * here. Files and outside services appear in both lists, with a different function in each.
 */
const otherServices = [
  addLoginRoutes,
  addSignupRoutes,
  addInviteRoutes,
  addIdentityRoutes,
  addFileServiceRoutes,
  addOutsideServiceRoutes,
];

export function createRouter() {
  const router = new Router();
  // Prefix and `checked` are bound together, so moving a function between the lists changes both
  // for its routes.
  const rest = router.under('api/v1/', checked);
  for (const add of restFamilies) add(rest);
  for (const add of otherServices) add(router);
  return router;
}
