import { cpSync, existsSync, globSync, mkdirSync, rmSync, symlinkSync } from 'node:fs';
import path from 'node:path';
import { AndroidConfig } from 'expo/config-plugins';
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
  const generated = await run(bin('expo'), ['prebuild', '--no-install', '--clean'], {
    cwd: copy,
    env: { CI: '1', EXPO_NO_GIT_STATUS: '1' },
  });
  if (generated.code !== 0) return generated;
  const conflicts = await findManifestConflicts(path.join(copy, 'android'));
  return conflicts.length > 0 ? { code: 1, output: conflicts.join('\n') } : generated;
}

const MANIFEST = 'src/main/AndroidManifest.xml';

/** What the app and a package declare differently. Android's build fails unless the app says `tools:replace`. */
async function findManifestConflicts(project) {
  const own = await readDeclarations(path.join(project, 'app', MANIFEST));
  const packages = globSync(`node_modules/{*,@*/*}/android/${MANIFEST}`, { cwd: root });
  const compared = packages.map(async (file) => {
    const theirs = await readDeclarations(path.join(root, file));
    return [...own].flatMap(([element, attributes]) => {
      const others = theirs.get(element) ?? {};
      const replaced = attributes['tools:replace']?.split(',') ?? [];
      return Object.keys(attributes)
        .filter((name) => name.startsWith('android:') && name in others && !replaced.includes(name))
        .filter((name) => attributes[name] !== others[name])
        .map((name) => `${element} needs tools:replace="${name}": ${file} has "${others[name]}"`);
    });
  });
  return (await Promise.all(compared)).flat();
}

/** The attributes of the application and of each element in it, by the element's name. */
async function readDeclarations(file) {
  const { manifest } = await AndroidConfig.Manifest.readAndroidManifestAsync(file);
  const [{ $: attributes = {}, ...children } = {}] = manifest.application ?? [];
  const elements = Object.values(children).flat();
  return new Map([
    ['application', attributes],
    ...elements.filter(({ $ }) => $).map(({ $ }) => [$['android:name'], $]),
  ]);
}
