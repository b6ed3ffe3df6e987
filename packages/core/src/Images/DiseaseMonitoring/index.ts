export { default as DM1Svg } from './DM1Svg';
export { default as DM3Svg } from './DM3Svg';
export { default as DM4Svg } from './DM4Svg';
export { default as DM5Svg } from './DM5Svg';
export { default as DM6Svg } from './DM6Svg';
export { default as DM7Svg } from './DM7Svg';
export { default as IntroSvg } from './IntroSvg';
