export { CompletionScreenSvg } from './CompletionScreenSvg';
export { DisclaimerSvg } from './DisclaimerSvg';
export * from './icons';
export { MainIntroSvg } from './MainIntroSvg';
export { OutroSvg } from './OutroSvg';
