export { type BuildSetting, buildSetting, isDevelopmentBuild } from './buildSettings';
export { launchArgument } from './launchParameters';
