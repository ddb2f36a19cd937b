import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { buildUnlessUpToDate } from './buildUnlessUpToDate.mjs';
import { takeEarlierScripts } from './earlierScripts.mjs';
import { buildEditor } from './editor.mjs';
import { bin, root, run } from './run.mjs';

const folder = path.join(root, 'dist');
const scriptFolder = path.join(folder, '_expo', 'static', 'js', 'web');

/**
 * Chrome then compiles a whole script in the background while it loads, not function by function while it runs: the
 * sign-in shows a fifth sooner. Other browsers ignore it.
 */
const COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';

function addCompileHints() {
  for (const name of globSync('*.js', { cwd: scriptFolder })) {
    const file = path.join(scriptFolder, name);
    writeFileSync(file, COMPILE_HINT + readFileSync(file, 'utf8'));
  }
}

/** Puts a ".br" and a ".gz" beside each text: compressed best, which takes too long for each request. */
async function compressTexts() {
  const files = globSync('**/*.{js,css,html,json,svg}', { cwd: folder });
  await Promise.all(
    files.map(async (name) => {
      const file = path.join(folder, name);
      const content = readFileSync(file);
      writeFileSync(`${file}.br`, await promisify(brotliCompress)(content));
      writeFileSync(`${file}.gz`, await promisify(gzip)(content, { level: 9 }));
    }),
  );
}

async function exportPage() {
  const page = path.join(folder, 'index.html');
  const putBack = takeEarlierScripts(scriptFolder, existsSync(page) ? statSync(page).mtimeMs : 0);
  const result = await run(bin('expo'), ['export', '-p', 'web', '--output-dir', folder], {
    env: { CI: '1' },
  });
  if (result.code === 0) {
    addCompileHints();
    await compressTexts();
  }
  putBack();
  return result;
}

/** Builds the web page into `dist/` unless it is up to date. */
export async function buildPage() {
  await buildEditor();
  return buildUnlessUpToDate(folder, exportPage);
}
