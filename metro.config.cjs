const { readdirSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

/**
 * Folders whose modules load what they import at once. They work through thousands of records, and each use of an
 * inlined import is a function call, which takes long on phones.
 */
const logicFolders = ['utils', 'model', 'fields', 'stores', 'report-engine/pipeline'];

function getLogicFiles() {
  const listFiles = (folder) =>
    readdirSync(folder, { recursive: true }).map((name) => path.join(folder, name));
  const files = logicFolders.flatMap((folder) => listFiles(path.join(__dirname, 'src', folder)));
  return Object.fromEntries(files.map((file) => [file, true]));
}

// On devices there is a single bundle: without inlined imports, each launch runs every module before the first screen.
// Browsers load the later screens separately.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: platform !== 'web' && { blockList: getLogicFiles() },
  },
});

module.exports = config;
