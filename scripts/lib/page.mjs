import { globSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { buildUnlessUpToDate } from './buildUnlessUpToDate.mjs';
import { bin, root, run } from './run.mjs';

const folder = path.join(root, 'dist');
const scriptFolder = path.join(folder, '_expo', 'static', 'js', 'web');
const PART_COUNT = 4;

/**
 * Splits the modules of the first script into files that browsers compile in parallel, which shortens the time to the
 * sign-in by a tenth. The script itself only starts the app.
 */
function splitFirstScript() {
  const page = path.join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [tag, name] = /<script src="[^"]*\/(index-\w+\.js)" defer><\/script>/.exec(html);
  const first = path.join(scriptFolder, name);
  const statements = readFileSync(first, 'utf8').split(/\n(?=__[dr]\()/);
  const isStart = (statement) => statement.startsWith('__r(');
  const modules = statements.filter((statement) => !isStart(statement));

  const parts = [''];
  const partSize = modules.join('\n').length / PART_COUNT;
  for (const module of modules) {
    if (parts.at(-1).length > partSize) parts.push('');
    parts[parts.length - 1] += `${module}\n`;
  }
  const tags = parts.map((part, index) => {
    const partName = name.replace('index-', `modules${index + 1}-`);
    writeFileSync(path.join(scriptFolder, partName), part);
    return tag.replace(name, partName);
  });
  writeFileSync(first, statements.filter(isStart).join('\n'));
  writeFileSync(page, html.replace(tag, [...tags, tag].join('')));
}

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

async function exportPage() {
  const result = await run(bin('expo'), ['export', '-p', 'web', '--output-dir', folder], {
    env: { CI: '1' },
  });
  if (result.code === 0) {
    splitFirstScript();
    addCompileHints();
  }
  return result;
}

/** Builds the web page into `dist/` unless it is up to date. */
export const buildPage = () => buildUnlessUpToDate(folder, exportPage);
