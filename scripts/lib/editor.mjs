import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { build } from 'vite';
import { root } from './run.mjs';

/** Bundles a page's script into one that any page can load, or hold in its HTML. */
async function bundle(name) {
  const { output } = await build({
    configFile: false,
    root,
    logLevel: 'warn',
    build: {
      write: false,
      // Web views are as old as their phones.
      target: ['es2020', 'safari15'],
      rolldownOptions: { input: path.join(root, 'text-editor', `${name}.ts`), output: { format: 'iife' } },
    },
  });
  return output[0].code.replaceAll('</script', String.raw`<\/script`).replaceAll('<!--', String.raw`\x3C!--`);
}

function write(file, content) {
  const full = path.join(root, file);
  mkdirSync(path.dirname(full), { recursive: true });
  writeFileSync(full, content);
}

async function buildBoth() {
  const [textPage, documentPage] = await Promise.all([bundle('textPage'), bundle('documentPage')]);
  write('src/platform/rich-text/editorScript.js', `export default ${JSON.stringify(textPage)};\n`);
  write('build/text-editor/documentPage.js', documentPage);
}

let building;

/** Builds the scripts of both text editors: one is part of the app, the other is served by the local platform. */
export const buildEditor = () => (building ??= buildBoth());
