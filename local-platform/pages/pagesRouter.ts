import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { Router, type Handler } from '../server/Router.ts';
import { captchaPage } from './captchaPage.ts';
import { chartPage } from './chart/chartPage.ts';
import { editorPage } from './editorPage.ts';
import { openingHoursPage } from './openingHoursPage.ts';

const chartLibrary = fileURLToPath(import.meta.resolve('echarts/dist/echarts.min.js'));
/** Built from `text-editor/` before the app is. Without it the platform runs, but nobody can edit a document. */
const documentEditor = fileURLToPath(new URL('../../build/text-editor/documentPage.js', import.meta.url));

/** The pages shown in the app's web views, served from an origin of their own. */
export function createPagesRouter() {
  const router = new Router();
  const page =
    (html: string): Handler =>
    (request) => {
      request.replyHeaders['content-type'] = 'text/html; charset=utf-8';
      return html;
    };
  const script =
    (file: string, caching: string): Handler =>
    (request) => {
      request.replyHeaders['content-type'] = 'text/javascript; charset=utf-8';
      request.replyHeaders['cache-control'] = caching;
      return readFile(file);
    };
  router.get('editor/', page(editorPage()));
  router.get('editor/editor.js', script(documentEditor, 'no-cache'));
  router.get('chart/', page(chartPage()));
  router.get('chart/echarts.min.js', script(chartLibrary, 'public, max-age=86400'));
  router.get('captcha/', page(captchaPage()));
  router.get('opening-hours/', page(openingHoursPage()));
  return router;
}
