export { Icon, type IconName, type IconProps } from './Icon';
export { ErrorDrawing, SuccessCheck, WarningDrawing } from './noticeDrawings';
export { Star } from './Star';
