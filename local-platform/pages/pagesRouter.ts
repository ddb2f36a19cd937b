import { Router, type Handler } from '../server/Router.ts';
import { captchaPage } from './captchaPage.ts';
import { chartPage } from './chartPage.ts';
import { editorPage } from './editorPage.ts';
import { openingHoursPage } from './openingHoursPage.ts';

/** The pages shown in the app's web views, served from an origin of their own. */
export function createPagesRouter() {
  const router = new Router();
  const page =
    (html: string): Handler =>
    (request) => {
      request.replyHeaders['content-type'] = 'text/html; charset=utf-8';
      return html;
    };
  router.get('editor/', page(editorPage()));
  router.get('chart/', page(chartPage()));
  router.get('captcha/', page(captchaPage()));
  router.get('opening-hours/', page(openingHoursPage()));
  return router;
}
