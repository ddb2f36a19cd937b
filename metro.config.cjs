const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// On devices there is a single bundle: without this, each launch runs every module before the first screen. Browsers
// load the later screens separately.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform !== 'web' },
});

module.exports = config;
