export { type BuildSetting, buildSetting } from './buildSettings';
export { launchArgument } from './launchParameters';
