/*
 * Turns a request's path into a file below one folder and hands its bytes to `sendBody`. A path
 * without a file gets index.html if it looks like a page, and a 404 if it looks like an asset. A
 * version compressed beforehand is preferred; without one, the plain file is read and `sendBody`
 * may compress it.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import { encodingFor } from './encodings.ts';
import { sendBody } from './sendBody.ts';

const types: { [ending: string]: string } = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.webp': 'image/webp',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Serves the built web page. URLs that match no file return the app, which does its own routing. */
export function pageFiles(folder: string) {
  const root = path.resolve(folder);
  return async (request: IncomingMessage, response: ServerResponse) => {
    const asked = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
    // Decoding can bring out `..` parts that lead above the folder, so the joined path is compared
    // with the root. The separator matters: with the root `/srv/page`, `/srv/page-old/a.js` would
    // otherwise pass.
    const file = path.join(root, path.normalize(asked));
    const isInside = file === root || file.startsWith(root + path.sep);
    const isFile = isInside && (await stat(file).catch(() => undefined))?.isFile();
    // A missing `/logo.png` must fail rather than return HTML, while `/records/12` and
    // `/start.html` get the app.
    const isAsset = path.extname(asked) !== '' && path.extname(asked) !== '.html';
    const served = isFile ? file : path.join(root, 'index.html');
    const isServed = isFile || !isAsset;
    // The build has compressed texts already, smaller than there is time for here.
    const encoding = encodingFor(request);
    const compressed =
      isServed && encoding ? await readFile(served + encoding.ending).catch(() => undefined) : undefined;
    const content = compressed ?? (isServed ? await readFile(served).catch(() => undefined) : undefined);
    if (!content) {
      response.setHeader('content-type', 'text/plain; charset=utf-8');
      const isMissingPage = !isAsset && !isFile;
      const hint = isMissingPage ? 'The web page has not been built yet: run "npm start".' : 'Not found.';
      return sendBody(request, response, 404, hint);
    }
    // These file names contain a hash of the content, so they can be cached forever.
    const isFingerprinted = /[.-][0-9a-f]{16,}\./.test(path.basename(served));
    // The type follows the name without `.br` or `.gz`, since it describes the decoded content.
    response.setHeader('content-type', types[path.extname(served)] ?? 'application/octet-stream');
    // This header also keeps `sendBody` from compressing the bytes a second time.
    if (compressed && encoding) response.setHeader('content-encoding', encoding.name);
    response.setHeader('cache-control', isFingerprinted ? 'public, max-age=31536000, immutable' : 'no-cache');
    return sendBody(request, response, 200, content);
  };
}
