import { cpSync, existsSync, mkdirSync, rmSync, symlinkSync } from 'node:fs';
import path from 'node:path';
import { bin, root, run } from './run.mjs';

/**
 * Generates the Android and iOS projects, to check the app's configuration. Works on a copy, because the tool also
 * changes package.json.
 */
export async function makeNativeProjects() {
  const copy = path.join(root, 'build', 'native-projects');
  rmSync(copy, { recursive: true, force: true });
  mkdirSync(copy, { recursive: true });
  for (const name of ['package.json', 'app.json', 'app.config.ts', 'assets', 'src/app']) {
    if (existsSync(path.join(root, name)))
      cpSync(path.join(root, name), path.join(copy, name), { recursive: true });
  }
  symlinkSync(path.join(root, 'node_modules'), path.join(copy, 'node_modules'));
  return run(bin('expo'), ['prebuild', '--no-install', '--clean'], {
    cwd: copy,
    env: { CI: '1', EXPO_NO_GIT_STATUS: '1' },
  });
}
