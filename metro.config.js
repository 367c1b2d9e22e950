const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// A screen's module is evaluated when the screen first opens, not at start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
// Build settings are written into the modules: without a cache for each set of them, what a build for the sample
// server allows would turn up in the next release build.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([nom]) => nom.startsWith("EXPO_PUBLIC_"))
    .sort(),
);
module.exports = config;
