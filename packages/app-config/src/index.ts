export { clearConfig, clearConfigs, getConfig, setConfig, setConfigs, useConfig } from './store/configStore';
export { Config } from './store/buildConfig';
