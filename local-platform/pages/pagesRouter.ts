import { Router } from '../server/Router.ts';

/** The pages that the app shows inside its web views; they lie on an address of their own. */
export function createPagesRouter() {
  const router = new Router();
  return router;
}
