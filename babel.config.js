module.exports = (api) => {
  api.cache(true);
  // The linter watches over imports from inside the toolkit, and each has its reason: no warning at every start
  return { presets: [["babel-preset-expo", { disableDeepImportWarnings: true }]] };
};
