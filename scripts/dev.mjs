// Runs the app and the local platform on one origin, with hot reload.
import { spawn } from 'node:child_process';
import path from 'node:path';
import { buildEditor } from './lib/editor.mjs';
import { bin, environment, handOver, root } from './lib/run.mjs';

await buildEditor();

const pagePort = Number(process.env.PORT || 8080) + 2;
const builder = spawn(bin('expo'), ['start', '--localhost', '--port', String(pagePort)], {
  cwd: root,
  env: { ...environment, BROWSER: 'none' },
  stdio: ['ignore', 'inherit', 'inherit'],
});
process.on('exit', () => builder.kill());

await handOver(process.execPath, [path.join(root, 'local-platform/main.ts')], {
  PAGE_SERVER: `http://localhost:${pagePort}`,
});
