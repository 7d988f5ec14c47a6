const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const finishBuild = require('../../web/finishBuild');

const config = finishBuild(getDefaultConfig(__dirname));
config.watchFolders = [path.join(__dirname, '../../..')];
module.exports = config;
