const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.watchFolders = ['node_modules', 'mobile', 'shared'].map((name) =>
  path.resolve(__dirname, '../..', name),
);
config.resolver.assetExts.push('wasm');

module.exports = config;
