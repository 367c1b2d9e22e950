const { resolve } = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// The packages lie two folders up
config.watchFolders = [resolve(__dirname, "../..")];
config.transformer = require("../../metro.config.js").transformer;
module.exports = config;
