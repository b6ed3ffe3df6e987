export { Icon, type IconName, type IconProps } from './Icon';
export { ErrorDrawing, SuccessCheck, WarningDrawing } from './noticeDrawings';
export { Picture, type PictureSource } from './Picture';
export { Star } from './Star';
