export { CompletionScreenSvg } from './CompletionScreenSvg';
export { CouponSvg } from './CouponSvg';
export { DisclaimerSvg } from './DisclaimerSvg';
export * from './icons';
export { MainIntroSvg } from './MainIntroSvg';
export { OutroSvg } from './OutroSvg';
export { SectionIntroSvg } from './SectionIntroSvg';
